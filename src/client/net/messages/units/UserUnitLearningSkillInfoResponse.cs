/*
 * Keys learning skill rows by UnitID for the stored dictionary, after passing both skill fields of
 * each row through its setters.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserUnitLearningSkillInfoResponse
    : MapResponse<T_USER_UNIT_LEARNING_SKILL_INFO, UnitLearningSkillInfo>
{
    protected override Dictionary<int, UnitLearningSkillInfo> Target =>
        DataManager.Instance.UserUnit.UnitLearningSkillInfoList;

    protected override int Key(in UnitLearningSkillInfo row) => row.UnitID;

    public override void ParseResponse(JsonKeyValue table)
    {
        base.ParseResponse(table);
        // By ref, so that what the setters change stays in Rows.
        foreach (ref var row in Rows.AsSpan())
        {
            row.SetSkillInfo(row.SkillInfo);
            row.SetPassiveSkillInfo(row.PassiveSkillInfo);
        }
    }
}
