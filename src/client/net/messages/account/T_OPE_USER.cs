using static Tessary.ActionkeyConst;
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

public sealed class UserProfileUpdateRequest(string comment, int giftID, string handleName)
    : UserRequest(AT_USER_PROFILE_UPDATE, ATK_USER_PROFILE_UPDATE, URL_USER_PROFILE_UPDATE,
        T_OPE_USER.GetJson(comment, giftID, handleName))
{
    public override void OnKpiEvent() => Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.UsetName, handleName);
}
