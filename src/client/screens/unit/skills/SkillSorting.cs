using Tessary.Constants.Game;
using static Tessary.UI.UIFilterDialogBase;
using static Tessary.UI.UISortDialogBase;

namespace Tessary.UI.Unit;

/// <summary>The keys of a list of skills. The first is the id, which settles ties in the same direction.</summary>
sealed class SkillSortKeys<T>(params (int MsgId, Func<T, int> Of)[] keys)
{
    public List<SortDescriptor> Descriptors =>
        [.. keys.Select(static (key, i) => new SortDescriptor { Index = i, Name = Wording.Of(key.MsgId) })];

    public List<int> Sort(SortParameter param, List<int> orders, T[] rows)
    {
        var rising = orders.OrderBy(i => (keys[param.Index].Of(rows[i]), keys[0].Of(rows[i])));
        return [.. param.Order == SortOrder.Descending ? rising.Reverse() : rising];
    }
}

public sealed class UIUnitSkillSortDialog : UISortDialogBase
{
    static readonly SkillSortKeys<UIUnitSkillItem.Parameter> keys = new(
        (SkillMsg.ById, static row => row.SkillData.id),
        (SkillMsg.ByCost, static row => row.SkillData.cost),
        (SkillMsg.ByMp, static row => row.SkillData.SkillMst.INVOKE_COST));

    public static List<SortDescriptor> DefaultSortDescriptors => keys.Descriptors;

    public static List<int> SortOrders(SortParameter param, List<int> inOrders,
        UIUnitSkillItem.Parameter[] inDataArray) =>
        keys.Sort(param, inOrders, inDataArray);
}

public sealed class UIUnitSkillAcquireSortDialog : UISortDialogBase
{
    const int FullProgress = 10000;

    static readonly SkillSortKeys<UIUnitSkillAcquireListItem.Parameter> keys = new(
        (SkillMsg.ById, static row => row.SkillData.skillId),
        (SkillMsg.LearningByProgress, static row => row.SkillData.mastered ? FullProgress
            : row.NeedAP == 0 ? 0 : row.SkillData.curAP * FullProgress / row.NeedAP),
        (SkillMsg.LearningByCost, static row => row.SkillData.cost),
        (SkillMsg.LearningByMp, static row => row.SkillData.sp));

    public static List<SortDescriptor> DefaultSortDescriptors => keys.Descriptors;

    public static List<int> SortOrders(
        SortParameter param, List<int> inOrders, UIUnitSkillAcquireListItem.Parameter[] inDataArray) =>
        keys.Sort(param, inOrders, inDataArray);
}

/// <summary>Magics by role and element. The buttons have their labels from the layout.</summary>
public sealed class UIUnitSkillFilterDialog : UIFilterDialogBase
{
    static readonly SkillRole[] roles = [SkillRole.SkillRoleAttack, SkillRole.SkillRoleHeal,
        SkillRole.SkillRoleSupport];

    static readonly ElementType[] elements =
    [
        ElementType.Fire, ElementType.Ice, ElementType.Tree, ElementType.Thunder, ElementType.Light,
        ElementType.Darkness, ElementType.None,
    ];

    public static List<FilterDescriptorGroup> DefaultFilterDescriptorGroups => GroupsOf([]);

    public static List<int> FilterOrders(
        FilterParameter filterParam, List<int> inOrders, UIUnitSkillItem.Parameter[] inDataArray) =>
        Filter(GroupsOf(inDataArray), filterParam, inOrders)!;

    static List<FilterDescriptorGroup> GroupsOf(UIUnitSkillItem.Parameter[] rows) => MakeFilterDescriptorGroups(2,
        [Labels(roles.Length), Labels(elements.Length)],
        [(i, pattern) => FilterByRoll(rows[i], pattern), (i, pattern) => FilterByEnchantment(rows[i], pattern)]);

    /// <summary>True takes the skill out, as in the next.</summary>
    static bool FilterByRoll(UIUnitSkillItem.Parameter row, bool[] pattern) =>
        !IsChosen(roles, (SkillRole)row.SkillData.SkillMst.SKILL_ROLE, pattern);

    static bool FilterByEnchantment(UIUnitSkillItem.Parameter row, bool[] pattern) =>
        !IsChosen(elements, (ElementType)row.SkillData.SkillMst.ELEM, pattern);

    internal static int[] Labels(int count) => [.. Enumerable.Repeat(SkillMsg.FilterButton, count)];

    static bool IsChosen<T>(T[] buttons, T value, bool[] pattern) =>
        Array.IndexOf(buttons, value) is >= 0 and var index && pattern[index];
}
