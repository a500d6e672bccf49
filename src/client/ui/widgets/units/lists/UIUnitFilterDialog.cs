namespace Tessary.UI;

/// <summary>What units can be filtered by: their type, and what they resist.</summary>
public class UIUnitFilterDialog : UIFilterDialogBase
{
    const int FilterGroupTypeNum = 3;

    static readonly int[] FilterButtonMsgIDsForUnitType =
    [
        51000106, 51000107, 51000108, 51000109, 51000110, 51000111, 51000112,
        51000113, 51000129, 51000130, 51000131, 51000132, 51000133, 51000134,
    ];

    static readonly int[] FilterButtonMsgIDsForResistElement =
        [51000114, 51000115, 51000116, 51000117, 51000118, 51000119];

    static readonly int[] FilterButtonMsgIDsForResistBadStatus =
        [51000120, 51000121, 51000122, 51000123, 51000124, 51000125];

    static readonly List<int[]> FilterGroupMsgIDs =
        [FilterButtonMsgIDsForUnitType, FilterButtonMsgIDsForResistElement, FilterButtonMsgIDsForResistBadStatus];

    static readonly List<FilterCheck> FilterGroupCheckFuncs =
        [FilterByUnitType, FilterByResistElement, FilterByResistBadStatus];

    /// <summary>In the order of the toggles. All others go with the first.</summary>
    static readonly CharacterType[] FilterUnitTypeList =
    [
        CharacterType.CharacterTypeKnight, CharacterType.CharacterTypeSoldier, CharacterType.CharacterTypeSniper,
        CharacterType.CharacterTypeMagical, CharacterType.CharacterTypeSorcerer, CharacterType.CharacterTypeBeast,
        CharacterType.CharacterTypeGod, CharacterType.CharacterTypeSpirit, CharacterType.CharacterTypePlant,
        CharacterType.CharacterTypeUndead, CharacterType.CharacterTypeStone, CharacterType.CharacterTypeFish,
        CharacterType.CharacterTypeDragon, CharacterType.CharacterTypeMachine,
    ];

    static readonly BadStatusType[] FilterBadStatusTypeList =
    [
        BadStatusType.Poison, BadStatusType.Darkness, BadStatusType.Silence,
        BadStatusType.Curse, BadStatusType.Paralysis, BadStatusType.Sick,
    ];

    static List<FilterDescriptorGroup>? defaultFilterDescriptorGroups;

    /// <summary>What the checks look at while they filter.</summary>
    static UIUnitData?[] DataArray = [];

    public static List<FilterDescriptorGroup> DefaultFilterDescriptorGroups => defaultFilterDescriptorGroups ??=
        MakeFilterDescriptorGroups(FilterGroupTypeNum, FilterGroupMsgIDs, FilterGroupCheckFuncs);

    /// <summary>The places in the array that pass; null without any. Empty units always do.</summary>
    public static List<int>? FilterOrders(FilterParameter? filterParam, List<int>? inOrders, UIUnitData?[] inDataArray)
    {
        if (filterParam is null || inOrders is null) return null;
        DataArray = inDataArray;
        try
        {
            return Filter(DefaultFilterDescriptorGroups, filterParam, inOrders);
        }
        finally
        {
            DataArray = [];
        }
    }

    /// <summary>Whether the arks have a skill for the unit in a state whose toggle is on. No group has these.</summary>
    /// <param name="pattern">Not begun, being learnt, and mastered with nothing else left.</param>
    public static bool FilterByLearnSkill(UIUnitData unit, bool[] pattern)
    {
        var found = ArkDataHolder.All.SelectMany(ark =>
            (ark.skills ?? []).Select(skill => UnitDataHolder.CheckSkillLearningStatus(unit, ark, skill))).ToHashSet();
        var isNew = found.Contains(SkillLearningStatus.NotLearning);
        var isBegun = found.Contains(SkillLearningStatus.Learning);
        return isNew || isBegun
            ? (pattern[0] && isNew) || (pattern[1] && isBegun)
            : pattern[2] && found.Contains(SkillLearningStatus.Mastered);
    }

    static bool FilterByUnitType(int index, bool[] pattern) => IsRejected(index, unit =>
        pattern[Math.Max(0, Array.IndexOf(FilterUnitTypeList, unit.GetNowDressInfo().Type))]);

    static bool FilterByResistElement(int index, bool[] pattern) => IsRejected(index, unit =>
        HasAny(pattern, toggle => UnitUtil.HasElementResist(unit, ElementType.Fire + toggle)));

    static bool FilterByResistBadStatus(int index, bool[] pattern) => IsRejected(index, unit =>
        HasAny(pattern, toggle => UnitUtil.HasStatusResist(unit, FilterBadStatusTypeList[toggle])));

    static bool IsRejected(int index, Predicate<UIUnitData> passes) =>
        DataArray[index] is { id: not 0 } unit && !passes(unit);

    /// <summary>Whether it holds for a toggle that is on.</summary>
    static bool HasAny(bool[] pattern, Predicate<int> holds)
    {
        for (var i = 0; i < pattern.Length; i++)
            if (pattern[i] && holds(i)) return true;
        return false;
    }
}
