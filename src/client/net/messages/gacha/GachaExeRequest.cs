/*
 * Executes a gacha: CreateOperation packs the detail id, the count and the tutorial switch into a
 * T_OPE_GACHA body.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class GachaExeRequest(int gachaDetailID, int rapidCnt, string switchTutorial)
    : UserRequest(AT_GACHA_EXE, ATK_GACHA_EXE, URL_GACHA_EXE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_GACHA.ClassName(), T_OPE_GACHA.GetJson(gachaDetailID, rapidCnt, switchTutorial));

    /// <summary>
    /// The draw is tracked by its detail id, flagged in the user profile and noted in the gacha
    /// profile.
    /// </summary>
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.GachaLotto, gachaDetailID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagGachaExecute, 1);
        Analytics.AnalyticsUserProfileGacha(gachaDetailID);
    }
}
