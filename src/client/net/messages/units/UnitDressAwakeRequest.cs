using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitDressAwakeRequest(int unitDressID)
    : UserRequest(AT_UNIT_DRESS_AWAKE, ATK_UNIT_DRESS_AWAKE, URL_UNIT_DRESS_AWAKE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_UNIT.ClassName(), T_OPE_UNIT.GetJsonUnitDressAwake(unitDressID));

    public override void OnKpiEvent()
    {
        Analytics.AnalyticsTrak(AdSdk.TrackList.UnitAwakening, AnalyticsValue);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagUnitAwakening, 1);
    }
}
