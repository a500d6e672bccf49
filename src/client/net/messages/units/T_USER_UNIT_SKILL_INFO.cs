/*
 * Reads the skills of the user's units, with their AP, into records bound for a list under
 * UserUnit.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("2JUgV71f"), Wire("R1s5Ox4n", "_UPDATE"), Wire("b6qrZTxK", "_DELETE")]
public sealed class T_USER_UNIT_SKILL_INFO()
    : RecordTable<T_USER_UNIT_SKILL_INFO, UnitSkillInfo>(
    Column(P_USER_ID),
    Column(P_UNIT_ID, (ref r) => ref r.UnitID),
    Column(P_SKILL_ID, (ref r) => ref r.SkillID),
    Column(P_AP, (ref r) => ref r.Ap));

public sealed class UserUnitSkillInfoResponse : ListResponse<T_USER_UNIT_SKILL_INFO, UnitSkillInfo>
{
    protected override List<UnitSkillInfo> Target => DataManager.Instance.UserUnit.UnitSkillInfoList;

    /// <summary>
    /// Unit 1 with skill 5 and unit 2 with skill 5 are separate entries; a changed AP keeps the
    /// match.
    /// </summary>
    protected override bool IsSame(in UnitSkillInfo entry, in UnitSkillInfo row) =>
        entry.UnitID == row.UnitID && entry.SkillID == row.SkillID;
}
