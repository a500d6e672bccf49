/*
 * Shows the player's items by tab, opens the details of a clicked one and keeps track of new ones.
 * EnterModal lists the current category and enters the page; a tab click goes through
 * OnClickCategory, which fades the list out, refills it and fades it in. Each listing adds its new
 * items to newItemDatas, and Finish clears their state, so they stay new while the player moves
 * between tabs. BelongingsDoor connects the page to the page manager.
 */
namespace Tessary.UI;

/// <summary>What the player owns, under seven tabs. The tab last chosen is the one that it opens with.</summary>
public sealed class UIBelongingsSelectPage : FadingListPage<UIBelongingsSelectPage>
{
    /// <param name="name">Of the tab's button.</param>
    public readonly record struct CategoryInfo(int index, string name, ItemCategory category);

    public const int Title = 30500001;
    const float TransitionDuration = 0.25f;

    /// <summary>
    /// The index must equal the position: the tab callback looks entries up by tab number, and the
    /// glows, the marks and the dialog templates of UIItemList2 are indexed with it.
    /// </summary>
    public static readonly CategoryInfo[] CategoryInfos =
    [
        new(0, "bt_weapon", ItemCategory.Weapon), new(1, "bt_armor", ItemCategory.Armor),
        new(2, "bt_accessory", ItemCategory.Accessory), new(3, "bt_material", ItemCategory.Material),
        new(4, "bt_summon", ItemCategory.Summon), new(5, "bt_unit_soul", ItemCategory.UnitSoul),
        new(6, "bt_important", ItemCategory.Important),
    ];

    public static readonly IReadOnlyDictionary<ItemCategory, int> ItemCategoryToIndex =
        CategoryInfos.ToDictionary(static info => info.category, static info => info.index);

    [Authored] UIItemList2 itemList;
    [Authored("fades when the tab changes")] CanvasGroup listGroup;
    [Authored] UIToggleGroup TabGroup;
    [Authored("one for each tab")] SceneObject[] tabGlowImages = [], newMarks = [];

    /// <summary>Seen during this visit; they lose their marks at its end.</summary>
    readonly HashSet<UIItemData> newItemDatas = [];
    ItemCategory category = ItemCategory.Weapon;
    UIItemDetailDialog? detailDialog;

    protected override UIItemGrid List => itemList;

    public void EnterModal(Action? endCallback)
    {
        Init();
        ShowNewMarks();
        // A fade left over from a tab change would go on moving the alpha, so it is stopped before
        // the list is made opaque.
        Tweens.Kill(listGroup);
        listGroup.Alpha = 1;
        Show(true);
        ShowCategory();
        Enter(new PageContext
        {
            showTitle = PageContext.ShowMode.Show, title = Wording.Of(Title),
            showSubText = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
        }, endCallback, 1);
    }

    public void ExitModal() => Leave();

    public void OnClickCategory(CategoryInfo info, bool isTransition)
    {
        if (info.category == category) return;
        category = info.category;
        // Without a transition the category is only noted, and shows at the next ShowCategory.
        if (!isTransition) return;
        // The blocker covers the fade-out and the refill; the fade-in runs without it.
        SetActiveLocalBlocker(true);
        listGroup.FadeTo(0, TransitionDuration).OwnedBy(listGroup).OnComplete(() =>
        {
            ShowCategory();
            SetActiveLocalBlocker(false);
            listGroup.FadeTo(1, TransitionDuration).OwnedBy(listGroup);
        });
    }

    protected override void OnInit()
    {
        base.OnInit();
        LightTab(0);
        TabGroup.Setup(0, (index, _) =>
        {
            LightTab(index);
            OnClickCategory(CategoryInfos[index], true);
        });
    }

    protected override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        // The pattern also fails on a missing parameter or item, which is why ShowDetails may use
        // itemData without a check.
        if (e.item is UIItemIcon { selectable: true, CurrentParam: { itemData.empty: false } param })
            ShowDetails(param);
    }

    protected override void OnStoreChanged()
    {
        // The list must follow first, since UpdateNewItemData reads what it holds.
        itemList.FollowStore();
        UpdateNewItemData();
        ShowNewMarks();
    }

    protected override void Finish()
    {
        detailDialog = null;
        foreach (var item in newItemDatas) item.ClearNewData();
        newItemDatas.Clear();
    }

    void LightTab(int index)
    {
        for (var i = 0; i < tabGlowImages.Length; i++) tabGlowImages[i].Active = i == index;
    }

    void ShowCategory()
    {
        itemList.Setup(category);
        UpdateNewItemData();
    }

    void ShowNewMarks()
    {
        foreach (var tab in CategoryInfos) newMarks[tab.index].Active = ItemDataHolder.GetNewItemNum(tab.category) > 0;
    }

    void UpdateNewItemData() => newItemDatas.UnionWith(itemList.GetCurrentDataList().Where(static item => item.isNew));

    void ShowDetails(UIItemIcon.Parameter param)
    {
        // Further clicks are ignored until the dialog's callback or Finish empties the field.
        if (detailDialog == null)
            detailDialog =
                UIItemDetailDialog.Open(param.itemData!, param.imageData, 0, (_, _) => detailDialog = null);
    }
}

sealed class BelongingsDoor() : PageDoor<UIBelongingsSelectPage>(UIPageManager.Page.Belongings)
{
    protected override void Enter(UIBelongingsSelectPage page, PageCall call) => page.EnterModal(null);

    protected override void Leave(UIBelongingsSelectPage page) => page.Show(false);
}
