namespace Tessary.Master;

[Table]
public partial struct UnitLvBonusMst
{
    public int UNIT_LV_BONUS_ID;
    public uint TEAM_EXP;
    public uint crc32;
}
