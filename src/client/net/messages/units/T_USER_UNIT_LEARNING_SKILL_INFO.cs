/*
 * Reads the skills each unit is learning, expands them right after parsing and directs the records
 * to a dictionary by unit id.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The attached passive skill column is named without a field, so its value is dropped.
/// </summary>
[Wire("8sDiAXrz"), Wire("p2iAfYOk", "_UPDATE")]
public sealed class T_USER_UNIT_LEARNING_SKILL_INFO()
    : RecordTable<T_USER_UNIT_LEARNING_SKILL_INFO, UnitLearningSkillInfo>(
    Column(P_USER_ID),
    Column(P_UNIT_ID, (ref r) => ref r.UnitID),
    Column(P_SKILL_INFO, (ref r) => ref r.SkillInfo),
    Column(P_PASSIVE_SKILL_INFO, (ref r) => ref r.PassiveSkillInfo),
    Column(P_ATTACH_PASSIVE_SKILL_INFO));

public sealed class UserUnitLearningSkillInfoResponse
    : MapResponse<T_USER_UNIT_LEARNING_SKILL_INFO, UnitLearningSkillInfo>
{
    protected override Dictionary<int, UnitLearningSkillInfo> Target =>
        DataManager.Instance.UserUnit.UnitLearningSkillInfoList;

    protected override int Key(in UnitLearningSkillInfo row) => row.UnitID;

    public override void ParseResponse(JsonKeyValue table)
    {
        // Has to come first, as the loop below works on the Rows it leaves.
        base.ParseResponse(table);
        // By ref, so the setters act on the elements of Rows and not on copies.
        foreach (ref var row in Rows.AsSpan())
        {
            row.SetSkillInfo(row.SkillInfo);
            row.SetPassiveSkillInfo(row.PassiveSkillInfo);
        }
    }
}
