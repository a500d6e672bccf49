using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressAwakeRequest(int unitDressID)
    : UserRequest(AT_UNIT_DRESS_AWAKE, ATK_UNIT_DRESS_AWAKE, URL_UNIT_DRESS_AWAKE,
        T_OPE_UNIT.GetJsonUnitDressAwake(unitDressID))
{
    public override Processing AfterRefusal => Processing.Title;

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitAwakening, AdSdk.UserProfileList.ExpFlagUnitAwakening);
}
