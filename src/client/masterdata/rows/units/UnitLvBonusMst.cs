namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitLvBonusMst
{
    public int UNIT_LV_BONUS_ID;
    public uint TEAM_EXP;
    public uint crc32;

    public readonly string? TEAM_EXPValue(IAccessHelper helper) => helper.GetString(TEAM_EXP);
}
