using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitSkillEditRequest(IEnumerable<SkillEditParam> list)
    : UserRequest(AT_UNIT_SKILL_EDIT, ATK_UNIT_SKILL_EDIT, URL_UNIT_SKILL_EDIT, T_OPE_UNIT.GetJsonUnitSkillEdit(list))
{
    public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.UnitSkillset, AnalyticsValue);
}
