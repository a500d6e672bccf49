/*
 * Matches passive skill rows to list entries by UnitID and PassiveSkillID together, as neither id
 * alone tells two entries apart.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserUnitPassiveSkillInfoResponse
    : ListResponse<T_USER_UNIT_PASSIVE_SKILL_INFO, UnitPassiveSkillInfo>
{
    protected override List<UnitPassiveSkillInfo> Target => DataManager.Instance.UserUnit.UnitPassiveSkillInfoList;

    protected override bool IsSame(in UnitPassiveSkillInfo entry, in UnitPassiveSkillInfo row) =>
        entry.UnitID == row.UnitID && entry.PassiveSkillID == row.PassiveSkillID;
}
