/*
 * Defines the body for claiming a spirit event reward and the request that sends it. The spirit id
 * is the whole row, so no record type is needed.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("nW9VoM14")]
public sealed class T_OPE_SPIRIT_EVENT_REWARD_RECEIVE()
    : RecordTable<T_OPE_SPIRIT_EVENT_REWARD_RECEIVE, int>(
    Column(P_SPIRIT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int spiritID) => Row(spiritID);
}

[ServerAction("SPIRIT_EVENT_REWARD_RECEIVE", "1ALjX0dK", "SUhSdV4dhMvEc0sJ", "EH4i8aNSETh55BiS")]
public sealed class SpiritEventRewardReceive(int spiritID)
    : UserRequest(T_OPE_SPIRIT_EVENT_REWARD_RECEIVE.GetJson(spiritID));
