/*
 * Sets the terms of an arena league: its range of trophies, the price of matching, and what a win
 * or a loss does to trophies and soul. ArenaDailyBonusMst and ArenaSettingMst refer to it by
 * ARENA_LEAGUE_ID.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaLeagueMst
{
    [Key] public int ARENA_LEAGUE_ID;
    [Text] public uint NAME;
    [Number] public int PRIORITY;
    [Unused] public uint START_DATE;
    [Unused] public uint END_DATE;
    /// <summary>
    /// The low end of the league's trophies, which HIGH_TROPHY closes.
    /// </summary>
    [Number] public int LOW_TROPHY;
    [Number] public int HIGH_TROPHY;
    [Number] public int MATCHING_ZEL;
    [Number] public int WIN_TROPHY;
    [Unused] public uint WIN_TROPHY_COE;
    /// <summary>
    /// Either three numbers or nothing, so a reader must cope with an empty column before it picks
    /// one.
    /// </summary>
    [Numbers(3), OrNone] public uint WIN_TROPHY_STAR_COE;
    [Numbers(2)] public uint WIN_SOUL;
    [Unused] public uint WIN_SOUL_COE;
    [Number] public int LOSE_TROPHY;
    [Unused] public uint LOSE_TROPHY_COE;
    [Numbers(3), OrNone] public uint LOSE_TROPHY_STAR_COE;
    [Unused] public int DEFENCE_WIN_TROPHY;
    [Unused] public uint DEFENCE_WIN_TROPHY_COE;
    [Unused] public uint DEFENCE_WIN_TROPHY_STAR_COE;
    [Unused] public uint DAILY_BONUS_SOUL;
    [Unused] public int SWITCH_ID;
    [Number] public int USE_SOUL_COE; // percent
    [Unused] public int NON_ACTIVE_COE;
    [Unused] public uint BANNER_URL;
    public uint crc32;
}
