using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_SPIRIT_EVENT_REWARD_RECEIVE()
    : RecordTable<T_OPE_SPIRIT_EVENT_REWARD_RECEIVE, int>(ConnectkeyConst.T_OPE_SPIRIT_EVENT_REWARD_RECEIVE,
    Column(P_SPIRIT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int spiritID) => Row(spiritID);
}

public sealed class SpiritEventRewardReceive(int spiritID)
    : UserRequest(AT_SPIRIT_EVENT_REWARD_RECEIVE, ATK_SPIRIT_EVENT_REWARD_RECEIVE, URL_SPIRIT_EVENT_REWARD_RECEIVE,
        T_OPE_SPIRIT_EVENT_REWARD_RECEIVE.GetJson(spiritID));
