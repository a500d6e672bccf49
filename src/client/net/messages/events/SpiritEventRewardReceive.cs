/*
 * Claims a spirit event reward; CreateOperation adds the spirit id to the body under the table's
 * class name.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class SpiritEventRewardReceive(int spiritID)
    : UserRequest(AT_SPIRIT_EVENT_REWARD_RECEIVE, ATK_SPIRIT_EVENT_REWARD_RECEIVE, URL_SPIRIT_EVENT_REWARD_RECEIVE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_SPIRIT_EVENT_REWARD_RECEIVE.ClassName(), T_OPE_SPIRIT_EVENT_REWARD_RECEIVE.GetJson(spiritID));
}
