using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_USER()
    : RecordTable<T_OPE_USER, (string IntroMsg, int GiftId, string HandleName)>(ConnectkeyConst.T_OPE_USER,
    Column(P_INTRO_MSG, (ref r) => ref r.IntroMsg),
    Column(P_GIFT_ID, (ref r) => ref r.GiftId),
    Column(P_HANDLE_NAME, (ref r) => ref r.HandleName))
{
    public static JsonKeyValue GetJson(string comment, int giftID, string handleName) =>
        Row(comment, giftID, handleName);
}
