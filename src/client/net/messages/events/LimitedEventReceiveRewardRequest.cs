/*
 * Asks the server for a limited event reward, sending the reward type and id as one body entry
 * under the table's class name.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class LimitedEventReceiveRewardRequest(int eventRewardType, int eventRewardId)
    : UserRequest(AT_LIMITED_EVENT_RECEIVE_REWARD, ATK_LIMITED_EVENT_RECEIVE_REWARD, URL_LIMITED_EVENT_RECEIVE_REWARD)
{
    protected override void CreateOperation() => AddBody(
        T_OPE_LIMITED_EVENT_RECEIVE_REWARD.ClassName(),
        T_OPE_LIMITED_EVENT_RECEIVE_REWARD.GetJson(eventRewardType, eventRewardId));
}
