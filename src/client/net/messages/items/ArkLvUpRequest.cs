using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArkLvUpRequest(int arkID, bool isUseCrystal)
    : UserRequest(AT_ARK_LV_UP, ATK_ARK_LV_UP, URL_ARK_LV_UP, T_OPE_ARK.GetJsonArkLvUp(arkID, isUseCrystal))
{
    public override void OnKpiEvent() => ReportFeat(AdSdk.TrackList.ArkStrengthen, AdSdk.UserProfileList.ExpFlagBuyArk);
}
