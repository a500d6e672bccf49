/*
 * Directs the user's limited event rows to the list in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserLimitedEventInfoResponse : ListResponse<T_USER_LIMITED_EVENT_INFO, UserLimitedEventInfo>
{
    protected override List<UserLimitedEventInfo> Target => DataManager.Instance.UserLimitedEventInfoList;
}
