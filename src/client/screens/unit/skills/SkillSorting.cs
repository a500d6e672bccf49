/*
 * Defines by what the skill lists are sorted and filtered: one pair of dialogs for skills, one for
 * skills being learned. A sort factor joins a label to a key taken from a row, and a filter group
 * joins its button labels to a test of a row against the buttons' states. The grids read these
 * static tables, as UIUnitSkillAcquireList does.
 */
using Learning = Tessary.UI.Unit.UIUnitSkillAcquireListItem.Parameter;
using Skill = Tessary.UI.Unit.UIUnitSkillItem.Parameter;

namespace Tessary.UI.Unit;

public sealed class UIUnitSkillSortDialog : UISortDialogBase
{
    internal static readonly SortFactors<Skill> Factors = new(
        (SkillMsg.ById, static row => row.SkillData.id),
        (SkillMsg.ByCost, static row => row.SkillData.cost),
        (SkillMsg.ByMp, static row => row.SkillData.SkillMst.INVOKE_COST));
}

public sealed class UIUnitSkillAcquireSortDialog : UISortDialogBase
{
    /// <summary>
    /// Progress is compared in whole ten-thousandths: 30 of 120 points gives 30 * 10000 / 120 =
    /// 2500. A mastered skill counts as 10000 whatever its points, and one that needs 0 points
    /// counts as 0, which avoids a division by zero.
    /// </summary>
    const int FullProgress = 10000;

    internal static readonly SortFactors<Learning> Factors = new(
        (SkillMsg.ById, static row => row.SkillData.skillId),
        (SkillMsg.LearningByProgress, static row => row.SkillData.mastered ? FullProgress
            : row.NeedAP == 0 ? 0 : row.SkillData.curAP * FullProgress / row.NeedAP),
        (SkillMsg.LearningByCost, static row => row.SkillData.cost),
        (SkillMsg.LearningByMp, static row => row.SkillData.sp));
}

/// <summary>Magics by role and element. The buttons have their labels from the layout.</summary>
public sealed class UIUnitSkillFilterDialog : UIFilterDialogBase
{
    /// <summary>
    /// A role's place here is the index of its button in the pattern, so the order must agree with
    /// the layout.
    /// </summary>
    static readonly SkillRole[] roles =
        [SkillRole.SkillRoleAttack, SkillRole.SkillRoleHeal, SkillRole.SkillRoleSupport];

    static readonly ElementType[] elements =
    [
        ElementType.Fire, ElementType.Ice, ElementType.Tree, ElementType.Thunder, ElementType.Light,
        ElementType.Darkness, ElementType.None,
    ];

    internal static readonly FilterGroups<Skill> Groups =
        new((Labels(roles.Length), FilterByRoll), (Labels(elements.Length), FilterByEnchantment));

    internal static int[] Labels(int count) => [.. Enumerable.Repeat(SkillMsg.FilterButton, count)];

    /// <summary>
    /// A role that isn't in the table has index -1, for which ElementAtOrDefault gives false, so
    /// the row fails the test instead of raising an error.
    /// </summary>
    static bool FilterByRoll(Skill row, bool[] pattern) =>
        pattern.ElementAtOrDefault(Array.IndexOf(roles, (SkillRole)row.SkillData.SkillMst.SKILL_ROLE));

    static bool FilterByEnchantment(Skill row, bool[] pattern) =>
        pattern.ElementAtOrDefault(Array.IndexOf(elements, (ElementType)row.SkillData.SkillMst.ELEM));
}

/// <summary>By progress, and by role with the passives as one more.</summary>
public sealed class UIUnitSkillAcquireFilterDialog : UIFilterDialogBase
{
    const int StateCount = 2, KindCount = 4;

    internal static readonly FilterGroups<Learning> Groups = new(
        (UIUnitSkillFilterDialog.Labels(StateCount), FilterByMastered),
        (UIUnitSkillFilterDialog.Labels(KindCount), FilterByType));

    /// <summary>
    /// The first button stands for mastered skills, the second for those still being learned.
    /// </summary>
    static bool FilterByMastered(Learning row, bool[] pattern) => pattern[row.SkillData.mastered ? 0 : 1];

    /// <summary>
    /// Icon ids are one ahead of the button positions, so id 1 reads the first button; an id
    /// outside the buttons gives false.
    /// </summary>
    static bool FilterByType(Learning row, bool[] pattern) =>
        pattern.ElementAtOrDefault(UnitUtil.GetSkillRoleIconId(row.SkillData.IsPassive(), row.SkillRole) - 1);
}
