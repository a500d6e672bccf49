/*
 * Matches skill rows to entries of the stored list by the pair of UnitID and SkillID.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserUnitSkillInfoResponse : ListResponse<T_USER_UNIT_SKILL_INFO, UnitSkillInfo>
{
    protected override List<UnitSkillInfo> Target => DataManager.Instance.UserUnit.UnitSkillInfoList;

    protected override bool IsSame(in UnitSkillInfo entry, in UnitSkillInfo row) =>
        entry.UnitID == row.UnitID && entry.SkillID == row.SkillID;
}
