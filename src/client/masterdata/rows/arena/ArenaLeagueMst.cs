namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaLeagueMst
{
    public int ARENA_LEAGUE_ID;
    public uint NAME;
    public int PRIORITY;
    public uint START_DATE; // date
    public uint END_DATE; // date
    public int LOW_TROPHY;
    public int HIGH_TROPHY;
    public int MATCHING_ZEL;
    public int WIN_TROPHY;
    public uint WIN_TROPHY_COE;
    public uint WIN_TROPHY_STAR_COE;
    public uint WIN_SOUL;
    public uint WIN_SOUL_COE;
    public int LOSE_TROPHY;
    public uint LOSE_TROPHY_COE;
    public uint LOSE_TROPHY_STAR_COE;
    public int DEFENCE_WIN_TROPHY;
    public uint DEFENCE_WIN_TROPHY_COE;
    public uint DEFENCE_WIN_TROPHY_STAR_COE;
    public uint DAILY_BONUS_SOUL;
    public int SWITCH_ID;
    public int USE_SOUL_COE; // percent
    public int NON_ACTIVE_COE;
    public uint BANNER_URL;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? START_DATEValue(IAccessHelper helper) => helper.GetString(START_DATE);
    public readonly string? END_DATEValue(IAccessHelper helper) => helper.GetString(END_DATE);
    public readonly string? WIN_TROPHY_COEValue(IAccessHelper helper) => helper.GetString(WIN_TROPHY_COE);
    public readonly string? WIN_TROPHY_STAR_COEValue(IAccessHelper helper) => helper.GetString(WIN_TROPHY_STAR_COE);
    public readonly string? WIN_SOULValue(IAccessHelper helper) => helper.GetString(WIN_SOUL);
    public readonly string? WIN_SOUL_COEValue(IAccessHelper helper) => helper.GetString(WIN_SOUL_COE);
    public readonly string? LOSE_TROPHY_COEValue(IAccessHelper helper) => helper.GetString(LOSE_TROPHY_COE);
    public readonly string? LOSE_TROPHY_STAR_COEValue(IAccessHelper helper) => helper.GetString(LOSE_TROPHY_STAR_COE);
    public readonly string? DEFENCE_WIN_TROPHY_COEValue(IAccessHelper helper) =>
        helper.GetString(DEFENCE_WIN_TROPHY_COE);
    public readonly string? DEFENCE_WIN_TROPHY_STAR_COEValue(IAccessHelper helper) =>
        helper.GetString(DEFENCE_WIN_TROPHY_STAR_COE);
    public readonly string? DAILY_BONUS_SOULValue(IAccessHelper helper) => helper.GetString(DAILY_BONUS_SOUL);
    public readonly string? BANNER_URLValue(IAccessHelper helper) => helper.GetString(BANNER_URL);
}
