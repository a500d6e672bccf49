namespace Tessary.Master;

/// <summary>One flag of the player's progress.</summary>
[Table]
public partial struct SwitchMst
{
    public int SWITCH_ID;
    public int SWITCH_TYPE;
    public uint NAME;
    public int TEAM_EXP;
    public int SWITCH_INDEX; // the flag's place in the player's flags of SWITCH_TYPE
    public uint crc32;
}
