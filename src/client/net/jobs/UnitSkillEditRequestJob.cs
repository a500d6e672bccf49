/*
 * Adds one request with DataManager's skill change list to a batch when the check made at its
 * start succeeds.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UnitSkillEditRequestJob : RequestJob
{
    public static void CreateInstance() => Register<UnitSkillEditRequestJob>("UnitSkillEdit");

    public override bool Query() => DataManager.Instance.CheckUnitDressSkillChanged();

    public override BaseRequest GetRequest() =>
        new UnitSkillEditRequest(DataManager.Instance.GetUnitDressSkillChangeList());
}
