/*
 * Finds passive skills by their id or their switch index, as table rows or as display records. The
 * public methods hand their work to one shared SkillRecords, which is given the table, the two
 * numbers of a row and Read, which makes a display record from a row.
 */
using Tessary.Master;

namespace Tessary.UI.Data;

/// <summary>The passive skills.</summary>
public class PassiveSkillDataHolder : DataHolder<UISkillData>
{
    /// <summary>
    /// The id must come first and the switch index second; both are ints, so swapping them would
    /// still compile.
    /// </summary>
    static readonly SkillRecords<PassiveSkillMst> records =
        new(MasterUtil.GetPassiveSkillMstAccessor, static row => (row.PASSIVE_SKILL_ID, row.SWITCH_INDEX), Read);

    /// <summary>
    /// Null for 0. A skill that doesn't exist gives a blank record, or null with <paramref name="safeGet"/>.
    /// </summary>
    public static UISkillData? GetData(int skillId, bool safeGet) => records.GetData(skillId, safeGet);

    public static bool FindByIDLocal(int id, out UISkillData? data) => records.FindData(id, out data);

    public static bool GetPassiveSkillMst(int skillId, out PassiveSkillMst mst) => records.Find(skillId, out mst);

    /// <summary>−1 for none.</summary>
    public static int SkillIdToSwitchIndex(int skillID) => records.SwitchOf(skillID);

    /// <summary>−1 for none.</summary>
    public static int SwitchIndexToSkillId(int switchIndex) => records.SkillOf(switchIndex);

    /// <summary>
    /// Goes from switch index to id and then to the row; an index without a skill becomes −1, which
    /// is then looked up as an id.
    /// </summary>
    public static bool GetSkillMstBySwitchIndex(int switchIndex, out PassiveSkillMst mst) =>
        records.Find(records.SkillOf(switchIndex), out mst);

    public static void PrepareSwitchTable() => records.PrepareSwitches();

    /// <summary>
    /// The row goes into AutoSkillMst, not SkillMst as for active skills. The text is put together
    /// from the row's explanation, quote and process info, and flavorTextShort is not set.
    /// </summary>
    static UISkillData Read(int skillId, PassiveSkillMst row)
    {
        return new()
        {
            id = skillId,
            AutoSkillMst = row,
            name = row.NAMEValue()!,
            flavorText = UiMsgUtil.GetSubstitutProcessExplain(
                UiMsgUtil.ProcessType.PassiveSkill, row.PROCESS_EXPLAINValue(),
                row.PROCESS_EXPLAIN_QUOTEValue(), row.PROCESS_INFOValue()),
            cost = row.COST,
            skillType = SkillType.SkillTypePassive,
            isAutoSkill = true,
        };
    }
}
