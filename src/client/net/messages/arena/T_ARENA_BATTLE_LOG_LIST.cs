/*
 * Maps the arena battle log, with both sides' units, the trophies and the battle time, and ties
 * the rows to the list in DataManager. The time has its own reader and writer, as its cell may be
 * empty.
 */
using Vantrel.Platform;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("X4QqLfJp")]
public sealed class T_ARENA_BATTLE_LOG_LIST()
    : RecordTable<T_ARENA_BATTLE_LOG_LIST, ArenaBattleLogList>(
    Column(P_BATTLE_LOG_ID, (ref r) => ref r.BattleLogId),
    Column(P_ARENA_LEAGUE_ID, (ref r) => ref r.ArenaLeagueId),
    Column(P_BATTLE_MODE, (ref r) => ref r.BattleMode),
    Column(P_AFTER_TROPHY, (ref r) => ref r.AfterTrophy),
    Column(P_ADD_TROPY, (ref r) => ref r.AddTrophy),
    Column(P_UNIT_INFO, (ref r) => ref r.UnitInfo),
    Column(P_OPPONENT_USER_ID, (ref r) => ref r.OpponentUserId),
    Column(P_OPPONENT_UNIT_INFO, (ref r) => ref r.OpponentUnitInfo),
    Shown(P_OPPONENT_USER_NAME, (ref r) => ref r.OpponentUserName),
    Column(P_BATTLE_LOG_STATUS, (ref r) => ref r.BattleLogStatus),
    Column(P_BATTLE_LOG_URL, (ref r) => ref r.BattleLogUrl),
    Column(P_WIN_POINT, (ref r) => ref r.WinPoint),
    Column(P_BATTLE_TIME, (ref r) => ref r.BattleTime, ReadTime, WriteTime))
{
    /// <summary>
    /// An empty cell counts as the present time by Clock; other text that is no date throws. The
    /// invariant culture keeps the result independent of the device's language.
    /// </summary>
    static DateTime ReadTime(string cell) =>
        cell.Length == 0 ? Clock.Now : DateTime.Parse(cell, CultureInfo.InvariantCulture);

    /// <summary>
    /// Also culture-independent, so that ReadTime can be given the text on another device.
    /// </summary>
    static string WriteTime(DateTime time) => time.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture);
}

public sealed class ArenaBattleLogListResponse : ListResponse<T_ARENA_BATTLE_LOG_LIST, ArenaBattleLogList>
{
    protected override List<ArenaBattleLogList> Target => DataManager.Instance.ArenaBattleLogListList;
}
