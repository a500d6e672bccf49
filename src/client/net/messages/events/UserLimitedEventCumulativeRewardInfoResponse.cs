/*
 * Directs the user's cumulative reward rows for limited events to the shared list that DataManager
 * holds.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserLimitedEventCumulativeRewardInfoResponse
    : ListResponse<T_USER_LIMITED_EVENT_CUMULATIVE_REWARD_INFO, UserLimitedEventCumulativeRewardInfo>
{
    protected override List<UserLimitedEventCumulativeRewardInfo> Target =>
        DataManager.Instance.UserLimitedEventCumulativeRewardInfoList;
}
