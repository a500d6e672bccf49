namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaShieldMst
{
    public int ARENA_SHIELD_ID;
    public uint NAME;
    public uint SHIELD_COST_INFO;
    public int SHIELD_TIME;
    public int BUY_INTERVAL_TIME;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? SHIELD_COST_INFOValue(IAccessHelper helper) => helper.GetString(SHIELD_COST_INFO);
}
