/*
 * Builds the body of a gacha draw and the request that carries it, then reports the draw in
 * OnKpiEvent. A tuple serves as the row.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("4tNKngD6")]
public sealed class T_OPE_GACHA()
    : RecordTable<T_OPE_GACHA, (int GachaDetailId, int RapidCnt, string SwitchTutorial)>(
    Column(P_GACHA_DETAIL_ID, (ref r) => ref r.GachaDetailId),
    Column(P_RAPID_CNT, (ref r) => ref r.RapidCnt),
    Column(P_SWITCH_TUTORIAL, (ref r) => ref r.SwitchTutorial))
{
    /// <summary>
    /// No codes are named here, so the values must stand in the order of the columns: detail id,
    /// count, tutorial switch.
    /// </summary>
    public static JsonKeyValue GetJson(int gachaDetailID, int rapidCnt, string switchTutorial) =>
        Row(gachaDetailID, rapidCnt, switchTutorial);
}

[ServerAction("GACHA_EXE", "hRnKk61J", "rXTVnQmAP9ekzqug", "99sliVGBTYYWL67m", Error = "1001")]
public sealed class GachaExeRequest(int gachaDetailID, int rapidCnt, string switchTutorial)
    : UserRequest(T_OPE_GACHA.GetJson(gachaDetailID, rapidCnt, switchTutorial))
{
    public override bool TellsOverflow => true;

    /// <summary>
    /// The draw is tracked by detail id, flagged and noted in the gacha profile.
    /// </summary>
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.GachaLotto, gachaDetailID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagGachaExecute, 1);
        Analytics.AnalyticsUserProfileGacha(gachaDetailID);
    }
}
