/*
 * Maps the user's limited event rows to records for the shared list in DataManager. Event points
 * and ranking points are separate columns and stay separate in the record.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("npvJ0HK2")]
public sealed class T_USER_LIMITED_EVENT_INFO()
    : RecordTable<T_USER_LIMITED_EVENT_INFO, UserLimitedEventInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_EVENT_ID, (ref r) => ref r.EventId),
    Column(P_EVENT_POINT, (ref r) => ref r.EventPoint),
    Column(P_RANKING_POINT, (ref r) => ref r.RankingPoint));

public sealed class UserLimitedEventInfoResponse : ListResponse<T_USER_LIMITED_EVENT_INFO, UserLimitedEventInfo>
{
    protected override List<UserLimitedEventInfo> Target => DataManager.Instance.UserLimitedEventInfoList;
}
