using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_GACHA()
    : RecordTable<T_OPE_GACHA, (int GachaDetailId, int RapidCnt, string SwitchTutorial)>(ConnectkeyConst.T_OPE_GACHA,
    Column(P_GACHA_DETAIL_ID, (ref r) => ref r.GachaDetailId),
    Column(P_RAPID_CNT, (ref r) => ref r.RapidCnt),
    Column(P_SWITCH_TUTORIAL, (ref r) => ref r.SwitchTutorial))
{
    public static JsonKeyValue GetJson(int gachaDetailID, int rapidCnt, string switchTutorial) =>
        Row(gachaDetailID, rapidCnt, switchTutorial);
}

public sealed class GachaExeRequest(int gachaDetailID, int rapidCnt, string switchTutorial)
    : UserRequest(AT_GACHA_EXE, ATK_GACHA_EXE, URL_GACHA_EXE,
        T_OPE_GACHA.GetJson(gachaDetailID, rapidCnt, switchTutorial))
{
    public override bool TellsOverflow => true;

    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.GachaLotto, gachaDetailID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagGachaExecute, 1);
        Analytics.AnalyticsUserProfileGacha(gachaDetailID);
    }
}
