/*
 * Fills a sorted and filtered grid with the items of one category. Setup chooses the icon
 * template, the gap, the dialogs and the name for the sort and filter parameters, then shows the
 * items; FollowStore only renews the items after a change in the store. Both keep the raw items in
 * currentDatas and hand the grid an icon parameter for each. Factors and Groups follow the
 * category field.
 */
namespace Tessary.UI;

/// <summary>The player's items of one category.</summary>
public class UIItemList2 : UISortedGrid<UIItemData>
{
    const string SortFilterName = "UIItemList2";
    const int NoItems = 30500002;
    static readonly Vector2 Gap = new(16, 25), TallGap = new(16, 50);

    [Authored] UIItemRenderer StandardItemIconTemplate, UnitSoulIconTemplate, SummonIconTemplate;
    [Authored("one for each tab")] SceneObject[] sortDialogTemplates = [], filterDialogTemplates = [];

    readonly List<UIItemData> currentDatas = [];
    ItemCategory category;

    protected override SortFactors<UIItemData> Factors => FactorsOf(category);

    protected override FilterGroups<UIItemData> Groups => GroupsOf(category);

    /// <summary>Whether the category lists only what the player holds at present.</summary>
    public static bool IsPossessingOnly(ItemCategory category) =>
        category is ItemCategory.Weapon or ItemCategory.Armor or ItemCategory.Accessory or ItemCategory.Material;

    public void Setup(ItemCategory category) => Setup(category, ItemsOf(category));

    /// <summary>The player has other items of the category, or the same ones in another state.</summary>
    public void FollowStore()
    {
        TakeItems(ItemsOf(category));
        ReplaceItems([.. currentDatas.Select(CreateItemIconParameter)]);
    }

    public void Setup(ItemCategory category, IEnumerable<UIItemData> items)
    {
        // Set before anything else, because Factors and Groups are worked out from it whenever
        // they are read.
        this.category = category;
        (ItemRenderer, gap) = category switch
        {
            ItemCategory.Summon => (SummonIconTemplate, TallGap),
            ItemCategory.UnitSoul => (UnitSoulIconTemplate, TallGap),
            _ => (StandardItemIconTemplate, Gap),
        };
        // Throws for a category that has no tab. The templates stand in the order of the tabs, so
        // one index serves both arrays.
        var tab = UIBelongingsSelectPage.ItemCategoryToIndex[category];
        sortDialogTemplate = sortDialogTemplates[tab];
        filterDialogTemplate = filterDialogTemplates[tab];
        ListEmptyPlateMessageID = NoItems;
        TakeItems(items);
        // Weapons give UIItemList2Weapon: the category in the name keeps it distinct from those of
        // the others.
        InitSortFilterDialogParameter($"{SortFilterName}{category}");
        ShowItems([.. currentDatas.Select(CreateItemIconParameter)]);
        // Summons, unit souls and important items get false for both.
        sortFilterPane!.SetControllable(IsPossessingOnly(category), IsPossessingOnly(category));
    }

    /// <summary>
    /// This is the live list, not a copy: the next Setup or FollowStore clears it, so a caller must
    /// copy what it wants to keep.
    /// </summary>
    public List<UIItemData> GetCurrentDataList() => currentDatas;

    internal static SortFactors<UIItemData> FactorsOf(ItemCategory category) => category switch
    {
        ItemCategory.Weapon or ItemCategory.Armor or ItemCategory.Accessory => UIItemSortEquipmentDialog.Factors,
        ItemCategory.Material => UIItemSortMaterialDialog.Factors,
        _ => UIItemSortDialog.Factors,
    };

    internal static FilterGroups<UIItemData> GroupsOf(ItemCategory category) => category switch
    {
        ItemCategory.Weapon => UIItemFilterWeaponDialog.Groups,
        ItemCategory.Armor => UIItemFilterArmorDialog.Groups,
        ItemCategory.Accessory => UIItemFilterAccessoryDialog.Groups,
        ItemCategory.Material => UIItemFilterMaterialDialog.Groups,
        _ => UIItemFilterDialog.Groups,
    };

    protected override UIItemData? EntryOf(object? data) => ((UIItemIcon.Parameter)data!).itemData;

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var icon = (UIItemIcon)renderer;
        icon.SetSortParamId(sortParam.Index);
        icon.Setup((UIItemIcon.Parameter)data!);
        icon.Activate(true);
    }

    static List<UIItemData> ItemsOf(ItemCategory category)
    {
        List<UIItemData> items = [];
        ItemDataHolder.GetDataArrayByCategory(items, category, new()
        {
            possessingOnly = IsPossessingOnly(category),
            excludeListInvisible = category == ItemCategory.Important,
        });
        return items;
    }

    /// <summary>
    /// The items must not come from currentDatas itself, which is emptied before they are read.
    /// </summary>
    void TakeItems(IEnumerable<UIItemData> items)
    {
        currentDatas.Clear();
        currentDatas.AddRange(items);
    }

    /// <summary>
    /// The equipped state is fixed when the parameter is made, so FollowStore has to make new ones.
    /// </summary>
    UIItemIcon.Parameter CreateItemIconParameter(UIItemData item) => new()
    {
        itemData = item, isNewDisplay = true, isEquipped = item.ownerUnit != 0,
    };
}
