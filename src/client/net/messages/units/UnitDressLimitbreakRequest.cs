using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressLimitbreakRequest(int unitDressID)
    : UserRequest(AT_UNIT_DRESS_LIMITBREAK, ATK_UNIT_DRESS_LIMITBREAK, URL_UNIT_DRESS_LIMITBREAK,
        T_OPE_UNIT.GetJsonUnitDressLimitbreak(unitDressID))
{
    public override Processing AfterRefusal => Processing.Title;

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.UnitExceedingLimit, AdSdk.UserProfileList.ExpFlagUnitExceedingLimit);
}
