/*
 * Ties a daily bonus of items to an arena league, which is named by ARENA_LEAGUE_ID.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaDailyBonusMst
{
    [Key] public int ARENA_DAILY_BONUS_ID;
    [Row<ArenaLeagueMst>] public int ARENA_LEAGUE_ID;
    [Items] public uint ARENA_DAILY_BONUS_REWARD;
    [Unused] public uint START_DATE;
    [Unused] public uint END_DATE;
    [Unused] public int PRIORITY;
    public uint crc32;
}
