using Tessary.Master;
using SkillMst = Tessary.Master.SkillMst;

namespace Tessary.UI.Data;

/// <summary>The active skills. Passive ones may have the same ids, so each kind has its own records.</summary>
public class SkillDataHolder : DataHolder<UISkillData>
{
    static readonly SkillRecords<SkillMst> records =
        new(MasterUtil.GetSkillMstAccessor, static row => (row.SKILL_ID, row.SWITCH_INDEX), Read);

    /// <summary>
    /// Null for 0. A skill that doesn't exist gives a blank record, or null with <paramref name="safeGet"/>.
    /// </summary>
    public static UISkillData? GetData(int skillId, bool safeGet) => records.GetData(skillId, safeGet);

    public static bool FindByIDLocal(int id, out UISkillData? data) => records.FindData(id, out data);

    public static bool GetSkillMst(int skillId, out SkillMst mst) => records.Find(skillId, out mst);

    /// <summary>−1 for none.</summary>
    public static int SkillIdToSwitchIndex(int skillID) => records.SwitchOf(skillID);

    /// <summary>−1 for none.</summary>
    public static int SwitchIndexToSkillId(int switchIndex) => records.SkillOf(switchIndex);

    public static bool GetSkillMstBySwitchIndex(int switchIndex, out SkillMst mst) =>
        records.Find(records.SkillOf(switchIndex), out mst);

    public static void PrepareSwitchTable() => records.PrepareSwitches();

    static UISkillData Read(int skillId, SkillMst row)
    {
        var explain = MasterUtil.GetSkillExplainMst(skillId, 1);
        return new()
        {
            id = skillId,
            SkillMst = row,
            name = row.NAMEValue()!,
            flavorText = explain.EXPLAIN_LONGValue(),
            flavorTextShort = explain.EXPLAIN_SHORTValue(),
            cost = row.COST,
            skillType = (SkillType)row.SKILL_TYPE,
        };
    }
}
