namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GrowthMst
{
    public int GROWTH_ID;
    public uint EXP_MAP; // experience from each level to the next, joined by ","
    public uint GROWTH_RATE; // growth rate of each level, joined by ","
    public uint PLAYER_EXP_MAP;
    public uint crc32;

    public readonly string? EXP_MAPValue(IAccessHelper helper) => helper.GetString(EXP_MAP);
    public readonly string? GROWTH_RATEValue(IAccessHelper helper) => helper.GetString(GROWTH_RATE);
    public readonly string? PLAYER_EXP_MAPValue(IAccessHelper helper) => helper.GetString(PLAYER_EXP_MAP);
}
