/*
 * Maps the outcome of an arena battle, with league and points before and after it, and keeps the
 * latest outcome in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("Awmh5xG3")]
public sealed class T_ARENA_BATTLE_END_RESULT()
    : RecordTable<T_ARENA_BATTLE_END_RESULT, ArenaBattleEndResult>(
    Column(P_LEAGUE_UP, (ref r) => ref r.LeagueUp),
    Column(P_LEAGUE_DOWN, (ref r) => ref r.LeagueDown),
    Column(P_AFTER_ARENA_LEAGUE_ID, (ref r) => ref r.AfterArenaLeagueId),
    Column(P_BEFORE_WIN_POINT, (ref r) => ref r.BeforeWinPoint),
    Column(P_AFTER_WIN_POINT, (ref r) => ref r.AfterWinPoint),
    Column(P_BEFORE_ARENA_POINT, (ref r) => ref r.BeforeArenaPoint),
    Column(P_AFTER_ARENA_POINT, (ref r) => ref r.AfterArenaPoint),
    Column(P_ARENA_DAILYBONUS_INFO, (ref r) => ref r.ArenaDailybonusInfo));

public sealed class ArenaBattleEndResultResponse : RowsResponse<T_ARENA_BATTLE_END_RESULT, ArenaBattleEndResult>
{
    public override void Receive()
    {
        // Of several rows the last one wins, and no rows leave the stored result as it was.
        // Available has no column, so it is set here to mark that a result has arrived.
        if (Rows is [.., var last]) DataManager.Instance.ArenaBattleEndResult = last with { Available = true };
    }
}
