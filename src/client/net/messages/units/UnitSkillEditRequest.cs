/*
 * Sends passive skill and magic edits, one row per outfit.
 */
namespace Tessary.Connect;

[ServerAction("UNIT_SKILL_EDIT", "36LHUSyM", "NmZ5SleA5QI7mWmm", "jyuEYTt0YLsWSbmd", Error = "0204")]
public sealed class UnitSkillEditRequest(IEnumerable<SkillEditParam> list)
    : UserRequest(T_OPE_UNIT.GetJsonUnitSkillEdit(list))
{
    /// <summary>
    /// Tracks through Analytics directly, without a profile flag.
    /// </summary>
    public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.UnitSkillset, AnalyticsValue);
}
