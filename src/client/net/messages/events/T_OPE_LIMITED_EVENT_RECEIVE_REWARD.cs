/*
 * Defines the body for claiming a limited event reward and the request that sends it.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("ECg9z35q")]
public sealed class T_OPE_LIMITED_EVENT_RECEIVE_REWARD()
    : RecordTable<T_OPE_LIMITED_EVENT_RECEIVE_REWARD, (int Type, int Id)>(
    Column(P_EVENT_REWARD_TYPE, (ref r) => ref r.Type),
    Column(P_EVENT_REWARD_ID, (ref r) => ref r.Id))
{
    /// <summary>
    /// The arguments are positional and follow the column order, type first; both are ints, so the
    /// compiler would not notice a swap.
    /// </summary>
    public static JsonKeyValue GetJson(int eventRewardType, int eventRewardId) => Row(eventRewardType, eventRewardId);
}

[ServerAction("LIMITED_EVENT_RECEIVE_REWARD", "4U83hzLG", "vMytftOjMZIpeL4K", "uRZ7NCXTwnKoEt2B")]
public sealed class LimitedEventReceiveRewardRequest(int eventRewardType, int eventRewardId)
    : UserRequest(T_OPE_LIMITED_EVENT_RECEIVE_REWARD.GetJson(eventRewardType, eventRewardId));
