namespace Tessary.UI;

/// <summary>The player's items of one category.</summary>
public class UIItemList2 : UISortedGrid<UIItemData>
{
    /// <param name="checkOwner">Marks what a unit wears.</param>
    public record struct SelectParam(ItemCategory category, UIItemData? currentData, bool checkOwner);

    const string SortFilterName = "UIItemList2";
    const int NoItems = 30500002;
    static readonly Vector2 Gap = new(16, 25), TallGap = new(16, 50);

    [Authored] UIItemRenderer StandardItemIconTemplate, UnitSoulIconTemplate, SummonIconTemplate;
    [Authored("one for each tab")] SceneObject[] sortDialogTemplates = [], filterDialogTemplates = [];

    readonly List<UIItemData> currentDatas = [];
    SelectParam selectParam;

    protected override SortFactors<UIItemData> Factors => FactorsOf(selectParam.category);

    protected override FilterGroups<UIItemData> Groups => GroupsOf(selectParam.category);

    /// <summary>Whether the category lists only what the player holds at present.</summary>
    public static bool IsPossessingOnly(ItemCategory category) =>
        category is ItemCategory.Weapon or ItemCategory.Armor or ItemCategory.Accessory or ItemCategory.Material;

    public void Setup(SelectParam param) => Setup(param, ItemsOf(param.category));

    /// <summary>The player has other items of the category, or the same ones in another state.</summary>
    public void FollowStore()
    {
        TakeItems(ItemsOf(selectParam.category));
        ReplaceItems([.. currentDatas.Select(CreateItemIconParameter)]);
    }

    public void Setup(SelectParam param, IEnumerable<UIItemData> items)
    {
        selectParam = param;
        var category = param.category;
        (ItemRenderer, gap) = category switch
        {
            ItemCategory.Summon => (SummonIconTemplate, TallGap),
            ItemCategory.UnitSoul => (UnitSoulIconTemplate, TallGap),
            _ => (StandardItemIconTemplate, Gap),
        };
        var tab = UIBelongingsSelectPage.ItemCategoryToIndex[category];
        (sortDialogTemplate, filterDialogTemplate) = (sortDialogTemplates[tab], filterDialogTemplates[tab]);
        ListEmptyPlateMessageID = NoItems;
        TakeItems(items);
        InitSortFilterDialogParameter($"{SortFilterName}{category}");
        ShowItems([.. currentDatas.Select(CreateItemIconParameter)]);
        sortFilterPane!.SetControllable(IsPossessingOnly(category), IsPossessingOnly(category));
    }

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

    void TakeItems(IEnumerable<UIItemData> items)
    {
        currentDatas.Clear();
        currentDatas.AddRange(items);
    }

    UIItemIcon.Parameter CreateItemIconParameter(UIItemData item) => new()
    {
        itemData = item, isNewDisplay = true, isEquipped = selectParam.checkOwner && item.ownerUnit != 0,
    };
}
