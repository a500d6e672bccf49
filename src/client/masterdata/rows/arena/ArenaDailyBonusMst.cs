namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaDailyBonusMst
{
    public int ARENA_DAILY_BONUS_ID;
    public int ARENA_LEAGUE_ID;
    public uint ARENA_DAILY_BONUS_REWARD; // item list
    public uint START_DATE; // date
    public uint END_DATE; // date
    public int PRIORITY;
    public uint crc32;

    public readonly string? ARENA_DAILY_BONUS_REWARDValue(IAccessHelper helper) =>
        helper.GetString(ARENA_DAILY_BONUS_REWARD);
    public readonly string? START_DATEValue(IAccessHelper helper) => helper.GetString(START_DATE);
    public readonly string? END_DATEValue(IAccessHelper helper) => helper.GetString(END_DATE);
}
