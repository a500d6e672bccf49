/*
 * Maps how often and when the player drew to UserGachaInfo and keeps the rows in DataManager's
 * UserGachaInfoList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("UkIqDs1b"), Wire("95EhfJ4j", "_UPDATE")]
public sealed class T_USER_GACHA_INFO()
    : RecordTable<T_USER_GACHA_INFO, UserGachaInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_GACHA_DETAIL_ID, (ref r) => ref r.GachaDetailId),
    Column(P_GACHA_SCHEDULE_ID, (ref r) => ref r.GachaScheduleId),
    Column(P_LAST_ACCESS_DATE, (ref r) => ref r.LastAccessDate),
    Column(P_BUY_CNT, (ref r) => ref r.BuyCnt));

public sealed class UserGachaInfoResponse : ListResponse<T_USER_GACHA_INFO, UserGachaInfo>
{
    protected override List<UserGachaInfo> Target => DataManager.Instance.UserGachaInfoList;

    /// <summary>
    /// The schedule id is not compared: rows with detail 7 under schedules 1 and 2 count as the
    /// same entry.
    /// </summary>
    protected override bool IsSame(in UserGachaInfo entry, in UserGachaInfo row) =>
        entry.GachaDetailId == row.GachaDetailId;

    /// <summary>Even a full table may repeat a draw: its last row counts.</summary>
    public override void Receive()
    {
        // Only a default table empties the list first; otherwise rows merge into what is there.
        if (IsReceiveDefault()) Target.Clear();
        MergeRows();
    }
}
