using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class UnitSkillEditRequest(List<SkillEditParam> list)
    : UserRequest(AT_UNIT_SKILL_EDIT, ATK_UNIT_SKILL_EDIT, URL_UNIT_SKILL_EDIT)
{
    protected override void CreateOperation() => AddBody(T_OPE_UNIT.ClassName(), T_OPE_UNIT.GetJsonUnitSkillEdit(list));

    public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.UnitSkillset, AnalyticsValue);
}
