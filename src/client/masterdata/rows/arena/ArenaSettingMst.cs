/*
 * Hangs settings on an arena league; it has no key of its own, and the settings beside the league
 * carry the Unused mark.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaSettingMst
{
    [Row<ArenaLeagueMst>] public int ARENA_LEAGUE_ID;
    [Unused] public int ACTIVE_SEC;
    [Unused] public int ATK_WIN_SHIELD_REDUCE_SEC;
    [Unused] public int DEF_LOSE_SHIELD_INCREASE_SEC;
    [Unused] public int DAILY_BONUS_POINT;
    [Unused] public uint ARENA_DECK_INFO;
    [Unused] public uint ARENA_DECK_ARK_INFO;
    public uint crc32;
}
