/*
 * Maps the user's dungeon event progress to records and delivers them to the shared list in
 * DataManager. The table has two wire names, the second tied to the "_UPDATE" suffix, and both
 * share one column layout.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("R07pNYwj"), Wire("ODel2Yz1", "_UPDATE")]
public sealed class T_USER_DUNGEON_EVENT_INFO()
    : RecordTable<T_USER_DUNGEON_EVENT_INFO, UserDungeonEventInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_DUNGEON_EVENT_SCHEDULE_ID, (ref r) => ref r.DungeonEventScheduleId),
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.LastAccessYmd),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate),
    Column(P_PLAY_CNT, (ref r) => ref r.PlayCnt),
    Column(P_RESET_CNT, (ref r) => ref r.ResetCnt),
    Column(P_DUNGEON_EVENT_OPEN_FLAG, (ref r) => ref r.DungeonEventOpenFlag),
    Column(P_DAILY_CLEAR_CNT, (ref r) => ref r.DailyClearCnt),
    Column(P_LAST_CLEAR_DATE, (ref r) => ref r.LastClearDate));

public sealed class UserDungeonEventInfoResponse : ListResponse<T_USER_DUNGEON_EVENT_INFO, UserDungeonEventInfo>
{
    protected override List<UserDungeonEventInfo> Target => DataManager.Instance.UserDungeonEventInfoList;

    /// <summary>
    /// Identity rests on the schedule id alone. An entry and a row for schedule 5 match even when
    /// their play counts or dates differ.
    /// </summary>
    protected override bool IsSame(in UserDungeonEventInfo entry, in UserDungeonEventInfo row) =>
        entry.DungeonEventScheduleId == row.DungeonEventScheduleId;
}
