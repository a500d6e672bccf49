/*
 * Reads the passive skills of the user's units, with their AP, into records bound for a list under
 * UserUnit.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Besides the plain name, the table has wire names for its update and delete forms.
/// </summary>
[Wire("0dvjSO6q"), Wire("J22ONR0g", "_UPDATE"), Wire("dQP2CpyL", "_DELETE")]
public sealed class T_USER_UNIT_PASSIVE_SKILL_INFO()
    : RecordTable<T_USER_UNIT_PASSIVE_SKILL_INFO, UnitPassiveSkillInfo>(
    Column(P_USER_ID),
    Column(P_UNIT_ID, (ref r) => ref r.UnitID),
    Column(P_PASSIVE_SKILL_ID, (ref r) => ref r.PassiveSkillID),
    Column(P_AP, (ref r) => ref r.Ap));

public sealed class UserUnitPassiveSkillInfoResponse
    : ListResponse<T_USER_UNIT_PASSIVE_SKILL_INFO, UnitPassiveSkillInfo>
{
    protected override List<UnitPassiveSkillInfo> Target => DataManager.Instance.UserUnit.UnitPassiveSkillInfoList;

    /// <summary>
    /// A unit can have several passive skills, so both ids are needed; AP is left out.
    /// </summary>
    protected override bool IsSame(in UnitPassiveSkillInfo entry, in UnitPassiveSkillInfo row) =>
        entry.UnitID == row.UnitID && entry.PassiveSkillID == row.PassiveSkillID;
}
