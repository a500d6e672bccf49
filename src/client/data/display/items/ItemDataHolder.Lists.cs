namespace Tessary.UI.Data;

public partial class ItemDataHolder
{
    public enum FilterBehaviour
    {
        Normaly = 0,
        /// <summary>The only one that filters here: keeps what the filter names.</summary>
        Excluded = 1,
        ShowOnly = 2,
        Selectable = 3,
    }

    /// <summary>Which items a list takes.</summary>
    public struct GetParam
    {
        public int[]? subTypeFilter;
        public FilterBehaviour filterBehaviour;
        /// <summary>Starts an empty list with <see cref="DataHolder{T}.Empty"/>.</summary>
        public bool insertEmpty;
        public bool possessingOnly;
        public bool excludeListInvisible;

        internal readonly bool Takes(UIItemData item) =>
            (!possessingOnly || item.possession > 0)
            && (!excludeListInvisible || !item.listInvisible)
            && (filterBehaviour != FilterBehaviour.Excluded || subTypeFilter is null
                || Array.IndexOf(subTypeFilter, item.subType) >= 0);
    }

    /// <summary>Adds the items of a category to the list, in no special order.</summary>
    public static void GetDataArrayByCategory(List<UIItemData> list, ItemCategory category, GetParam? getParam = null)
    {
        var choice = getParam ?? default;
        if (choice.insertEmpty && list.Count == 0) list.Add(Empty);
        foreach (var item in ListOf(category))
            if (IsOfCategory(item, category) && choice.Takes(item)) list.Add(item);
    }

    /// <summary>How many items the player hasn't looked at yet.</summary>
    /// <param name="category"><see cref="ItemCategory.None"/> for all.</param>
    public static int GetNewItemNum(ItemCategory category)
    {
        var count = 0;
        if (category == ItemCategory.None)
        {
            for (var each = ItemCategory.Weapon; each <= ItemCategory.UnitSoul; each++)
                count += GetNewItemNum(each);
            return count;
        }
        foreach (var item in ListOf(category))
            if (item.isNew && !item.listInvisible && IsOfCategory(item, category)) count++;
        return count;
    }

    static bool IsOfCategory(UIItemData item, ItemCategory category) =>
        category > ItemCategory.Accessory || item.category == category;

    static UIItemData[] ListOf(ItemCategory category) => category switch
    {
        ItemCategory.Weapon or ItemCategory.Armor or ItemCategory.Accessory => EquipItems,
        ItemCategory.Summon => SummonItems,
        ItemCategory.Material => MaterialItems,
        ItemCategory.Important => ImportantItems,
        ItemCategory.UnitSoul => UnitSouls,
        _ => [],
    };
}
