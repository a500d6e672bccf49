/*
 * Raises an ark's level, with or without crystals, and reports it as a feat in OnKpiEvent.
 */
namespace Tessary.Connect;

[ServerAction("ARK_LV_UP", "75H9pobs", "HRMtq4PV9gEKQpU8", "QexeFs34bDK5BvJu", Error = "1101")]
public sealed class ArkLvUpRequest(int arkID, bool isUseCrystal)
    : UserRequest(T_OPE_ARK.GetJsonArkLvUp(arkID, isUseCrystal))
{
    public override void OnKpiEvent() => ReportFeat(AdSdk.TrackList.ArkStrengthen, AdSdk.UserProfileList.ExpFlagBuyArk);
}
