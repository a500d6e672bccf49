/*
 * Maps the user's cumulative reward rows to records and delivers them to DataManager. Each record
 * ties reward info to a user id and an event id, and the response names the shared list to fill.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("o79Zpvns")]
public sealed class T_USER_LIMITED_EVENT_CUMULATIVE_REWARD_INFO()
    : RecordTable<T_USER_LIMITED_EVENT_CUMULATIVE_REWARD_INFO, UserLimitedEventCumulativeRewardInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_EVENT_ID, (ref r) => ref r.EventId),
    Column(P_REWARD_INFO, (ref r) => ref r.RewardInfo));

public sealed class UserLimitedEventCumulativeRewardInfoResponse
    : ListResponse<T_USER_LIMITED_EVENT_CUMULATIVE_REWARD_INFO, UserLimitedEventCumulativeRewardInfo>
{
    protected override List<UserLimitedEventCumulativeRewardInfo> Target =>
        DataManager.Instance.UserLimitedEventCumulativeRewardInfoList;
}
