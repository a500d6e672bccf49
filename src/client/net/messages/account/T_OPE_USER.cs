/*
 * Defines the profile row and the request that sends it. The record is a plain tuple, as the
 * values are needed just for this table.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("ZjXTc5Cy")]
public sealed class T_OPE_USER()
    : RecordTable<T_OPE_USER, (string IntroMsg, int GiftId, string HandleName)>(
    Column(P_INTRO_MSG, (ref r) => ref r.IntroMsg),
    Column(P_GIFT_ID, (ref r) => ref r.GiftId),
    Column(P_HANDLE_NAME, (ref r) => ref r.HandleName))
{
    /// <summary>
    /// The arguments must keep the column order; the comment lands in P_INTRO_MSG.
    /// </summary>
    public static JsonKeyValue GetJson(string comment, int giftID, string handleName) =>
        Row(comment, giftID, handleName);
}

[ServerAction("USER_PROFILE_UPDATE", "g5ci9mLF", "KINLybV7prnCpcZ9", "PDczNuri1rH7jd9h", Error = "0912")]
public sealed class UserProfileUpdateRequest(string comment, int giftID, string handleName)
    : UserRequest(T_OPE_USER.GetJson(comment, giftID, handleName))
{
    /// <summary>
    /// Reports the handle name alone; the comment and gift id stay out of the analytics.
    /// </summary>
    public override void OnKpiEvent() => Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.UsetName, handleName);
}
