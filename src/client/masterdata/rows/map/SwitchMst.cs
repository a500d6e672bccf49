namespace Tessary.Master;

/// <summary>One flag of the player's progress.</summary>
[Table]
public partial struct SwitchMst
{
    [Key] public int SWITCH_ID;
    [Row<SwitchTypeMst>] public int SWITCH_TYPE;
    [Note] public uint NAME;
    [Number] public int TEAM_EXP;
    [Flag(nameof(SWITCH_TYPE))] public int SWITCH_INDEX; // the flag's place in the player's flags of SWITCH_TYPE
    public uint crc32;
}
