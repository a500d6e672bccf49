/*
 * Turns the server's skill flags and gathered points into a unit's skill lists, and turns what the
 * unit has equipped back into text for the server. GetLearningSkillInfo rebuilds learningSkills,
 * which CheckSkillLearningStatus then searches. The equipped lists are read from the outfit worn,
 * and SetEquippedSkillsToCurrentDress writes them back to it and saves it. Reading them again
 * before that drops changes made only in the unit's lists.
 */
using PassiveSkillMst = Tessary.Master.PassiveSkillMst;
using SkillMst = Tessary.Master.SkillMst;

namespace Tessary.UI.Data;

public partial class UnitDataHolder
{
    /// <summary>
    /// Lists what the unit has learned, then what it is learning. A learned skill with points left to gather is not
    /// mastered yet. False for a unit that never learned anything.
    /// </summary>
    public static bool GetLearningSkillInfo(UIUnitData unit)
    {
        // Cleared before the lookup, so a unit without an entry ends with an empty list and not
        // with its former skills.
        unit.learningSkills.Clear();
        unit.hasAnyLearnedSkill = false;
        if (!Units.UnitLearningSkillInfoList.TryGetValue(unit.id, out var learned)) return false;

        // Points of this unit by skill id; if a skill is listed twice, the first entry counts.
        var points = new Dictionary<int, int>();
        foreach (var info in Units.UnitSkillInfoList)
            if (info.UnitID == unit.id) points.TryAdd(info.SkillID, info.Ap);
        foreach (var index in learned.SkillInfoList ?? [])
        {
            if (!SkillDataHolder.GetSkillMstBySwitchIndex(index, out var row)) continue;
            // Removing the entry marks the skill as dealt with. Say skills 10 and 11 are flagged,
            // and 11 and 12 have 30 and 5 points: 10 is mastered with 0, 11 is unmastered with 30,
            // and 12 stays behind for the last loops.
            var isLearning = points.Remove(row.SKILL_ID, out var ap);
            AddSkill(unit, row, !isLearning, ap);
            // Looks at the entry that AddSkill has just appended. Only mastered magics count here,
            // not other active skills, whereas below each mastered passive does.
            unit.hasAnyLearnedSkill |= !isLearning && unit.learningSkills[^1].IsMagic();
        }
        var passivePoints = new Dictionary<int, int>();
        foreach (var info in Units.UnitPassiveSkillInfoList)
            if (info.UnitID == unit.id) passivePoints.TryAdd(info.PassiveSkillID, info.Ap);
        foreach (var index in learned.PassiveSkillInfoList ?? [])
        {
            if (!PassiveSkillDataHolder.GetSkillMstBySwitchIndex(index, out var row)) continue;
            var isLearning = passivePoints.Remove(row.PASSIVE_SKILL_ID, out var ap);
            AddPassiveSkill(unit, row, !isLearning, ap);
            unit.hasAnyLearnedSkill |= !isLearning;
        }

        // What is left has points but no flag, so it is still being learned.
        foreach (var (id, ap) in points)
            if (SkillDataHolder.GetSkillMst(id, out var row)) AddSkill(unit, row, false, ap);
        foreach (var (id, ap) in passivePoints)
            if (PassiveSkillDataHolder.GetPassiveSkillMst(id, out var row)) AddPassiveSkill(unit, row, false, ap);
        return true;
    }

    /// <summary>Reads the magics, and in the next one the passive skills, that the outfit worn has equipped.</summary>
    public static List<int> GetEquippedMagics(UIUnitData unit) =>
        unit.equippedMagics = UnitUtil.GetUnitDressEquippedMagicSkillIDs(unit.GetNowDressInfo());

    public static List<int> GetEquippedAutoSkills(UIUnitData unit) =>
        unit.equippedAutoSkills = UnitUtil.GetUnitDressEquippedAutoSkillIDs(unit.GetNowDressInfo());

    public static SkillLearningStatus CheckSkillLearningStatus(UIUnitData unit, UIArkData ark, ArkSkillData skill)
    {
        // Purity is checked first, so at purity 40 a skill that opens at 50 is NotOpened even if
        // the unit has mastered it.
        if (ark.purity < skill.openPurity) return SkillLearningStatus.NotOpened;
        // The type is compared too, since active and passive skills have separate tables and an id
        // alone doesn't tell which is meant.
        var index = unit.FindLearningSkillIndex(skill.type, skill.skillId);
        if (index < 0) return SkillLearningStatus.NotLearning;
        return unit.learningSkills[index].mastered ? SkillLearningStatus.Mastered : SkillLearningStatus.Learning;
    }

    /// <summary>The skills as flag text; null for none.</summary>
    public static string? EquippedMagicsToString(List<int> magics) => CommonUtil.FlagEncryptor(
        [.. magics.Where(id => SkillDataHolder.GetSkillMst(id, out _)).Select(SkillDataHolder.SkillIdToSwitchIndex)]);

    /// <summary>
    /// The pattern matches only a list with at least one id, so null and empty lists both give "".
    /// </summary>
    public static string EquippedMagicsToString(UIUnitData unit) =>
        unit.equippedMagics is [_, ..] magics ? EquippedMagicsToString(magics) ?? "" : "";

    /// <summary>
    /// Ids missing from the table are dropped first, so only known skills are turned into flag
    /// indexes.
    /// </summary>
    public static string? EquippedAutoSkillsToString(List<int> autoSkills) => CommonUtil.FlagEncryptor(
    [
        .. autoSkills.Where(id => PassiveSkillDataHolder.GetPassiveSkillMst(id, out _))
            .Select(PassiveSkillDataHolder.SkillIdToSwitchIndex),
    ]);

    public static string EquippedAutoSkillsToString(UIUnitData unit) =>
        unit.equippedAutoSkills is [_, ..] autoSkills ? EquippedAutoSkillsToString(autoSkills) ?? "" : "";

    /// <summary>The ids joined by ",", without zeros.</summary>
    public static string PackIds(List<int>? ids) => string.Join(UtilityConst.Connma, (ids ?? []).Where(id => id != 0));

    /// <summary>The items that the outfit wears as flag text.</summary>
    public static string EquipmentsToString(UIUnitData unit)
    {
        var worn = unit.GetNowDressInfo().equipInfo.EquippedId;
        // One switch id for each of four positions, counted up from the weapon. Nothing is
        // filtered, so an empty position is looked up as well.
        var switches = new int[4];
        for (var i = 0; i < switches.Length; i++)
            switches[i] = MasterUtil.GetItemEquipMst(worn.GetItemId(EquipPos.EquipPosWeapon + i)).SWITCH_ID;
        return CommonUtil.FlagEncryptor(switches)!;
    }

    /// <summary>Gives the outfit worn the skills that the unit has equipped, to be told to the server.</summary>
    public static void SetEquippedSkillsToCurrentDress(UIUnitData unit)
    {
        var dress = unit.GetNowDressInfo();
        // The skills are stored in two forms that must agree: flag text in the Info fields, and
        // ids joined by commas in the String fields.
        dress.equipInfo.PassiveSkillInfo = EquippedAutoSkillsToString(unit);
        dress.equipInfo.MagicInfo = EquippedMagicsToString(unit);
        dress.equipInfo.PassiveSkillString = PackIds(unit.equippedAutoSkills);
        dress.equipInfo.MagicString = PackIds(unit.equippedMagics);
        // The outfit in hand is a copy, so without this the unit would keep the old texts while
        // the new ones are saved.
        unit.SetDressInfo(dress);
        DataManager.Instance.SaveDressInfo(dress);
    }

    static void AddSkill(UIUnitData unit, SkillMst row, bool mastered, int ap) => unit.learningSkills.Add(new()
    {
        type = (SkillType)row.SKILL_TYPE,
        skillId = row.SKILL_ID,
        name = row.NAMEValue()!,
        mastered = mastered,
        curAP = ap,
        cost = row.COST,
        sp = row.INVOKE_COST,
    });

    /// <summary>
    /// The type is set here and not read from the row, and sp stays 0.
    /// </summary>
    static void AddPassiveSkill(UIUnitData unit, PassiveSkillMst row, bool mastered, int ap) =>
        unit.learningSkills.Add(new()
        {
            type = SkillType.SkillTypePassive,
            skillId = row.PASSIVE_SKILL_ID,
            name = row.NAMEValue()!,
            mastered = mastered,
            curAP = ap,
            cost = row.COST,
        });
}
