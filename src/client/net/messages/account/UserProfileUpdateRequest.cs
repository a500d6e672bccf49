/*
 * Sends the edited profile as one T_OPE_USER row and supplies the analytics event for it.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UserProfileUpdateRequest(string comment, int giftID, string handleName)
    : UserRequest(AT_USER_PROFILE_UPDATE, ATK_USER_PROFILE_UPDATE, URL_USER_PROFILE_UPDATE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_USER.ClassName(), T_OPE_USER.GetJson(comment, giftID, handleName));

    /// <summary>
    /// Of the three values sent, just the handle name is reported.
    /// </summary>
    public override void OnKpiEvent() => Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.UsetName, handleName);
}
