using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_LIMITED_EVENT_RECEIVE_REWARD()
    : RecordTable<T_OPE_LIMITED_EVENT_RECEIVE_REWARD, (int Type, int Id)>(
    ConnectkeyConst.T_OPE_LIMITED_EVENT_RECEIVE_REWARD,
    Column(P_EVENT_REWARD_TYPE, (ref r) => ref r.Type),
    Column(P_EVENT_REWARD_ID, (ref r) => ref r.Id))
{
    public static JsonKeyValue GetJson(int eventRewardType, int eventRewardId) => Row(eventRewardType, eventRewardId);
}

public sealed class LimitedEventReceiveRewardRequest(int eventRewardType, int eventRewardId)
    : UserRequest(AT_LIMITED_EVENT_RECEIVE_REWARD, ATK_LIMITED_EVENT_RECEIVE_REWARD, URL_LIMITED_EVENT_RECEIVE_REWARD,
        T_OPE_LIMITED_EVENT_RECEIVE_REWARD.GetJson(eventRewardType, eventRewardId));
