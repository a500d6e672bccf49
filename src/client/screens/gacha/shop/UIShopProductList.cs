/*
 * Lays campaign slots side by side as pages of a horizontal scroll, one copied item group per
 * slot, and fills each group's panels with up to four products. Setup gathers the slots, builds
 * the pages and hands them to SetupPaging, which ties the scroll to the page index. The groups
 * stay in itemList, which Clear, UpdateLogic and SetButtonEnabled walk through. Setup only adds to
 * that list, so Clear has to come before another Setup. Scrolling and the timed refresh advance
 * only when UpdateLogic is called.
 */
namespace Tessary.UI.Shop;

/// <summary>The campaigns, a page to turn for each.</summary>
public sealed class UIShopProductList : Component
{
    const float DispUpdateSpanSec = 60;

    [Authored] UIPagedInfiniteScroll pagedInfiniteScroll;
    [Authored] SceneObject itemGroupTemplate;
    [Authored] UIPageIndex pageIndex;
    [Authored] SceneObject emptyPlateObj;

    readonly List<UIShopProductItemGroup> itemList = [];
    int[] campignIds = [], campignSpIds = [];
    float dispUpdateRemainSec;

    public int GetCurrentPageIndex() => pagedInfiniteScroll.GetHIndex();

    /// <summary>The products that were shown as new; null for none, as with the next.</summary>
    public int[]? GetCampignIds() => campignIds is [] ? null : campignIds;

    public int[]? GetCampignSpIds() => campignSpIds is [] ? null : campignSpIds;

    public void Setup(Action<UIShopCampaignData> callback, Action<UIShopCampaignSpData> spCallback, int startPageIndex)
    {
        // At most one special campaign is taken. It goes ahead of the ordinary ones, so it is page
        // 0 when there is one.
        UIShopCampaignSlotData[] slots =
        [
            .. ShopExchangeDataHolder.GetCampignSpDataArray().Take(1),
            .. ShopExchangeDataHolder.GetCampignDataArray(),
        ];
        pageIndex.Owner.Active = slots is not [];
        emptyPlateObj.Active = slots is [];
        if (slots is [])
        {
            pagedInfiniteScroll.SetEnabled(false);
            return;
        }
        SetShopIds(slots);
        var content = pagedInfiniteScroll.Content!;
        var width = Owner.Rect.Width;
        // One row with a column per slot, so pages.Length equals the number of slots.
        var pages = new UIRect[1, slots.Length];
        for (var i = 0; i < slots.Length; i++)
        {
            var group = itemGroupTemplate.Copy(content).Get<UIShopProductItemGroup>()!;
            var page = pages[0, i] = group.Owner.Rect;
            page.AnchoredPosition = new Vector2(width * i, 0);
            page.SetSize(0, width);
            group.Setup(slots[i], callback, spCallback);
            itemList.Add(group);
        }
        content.SetSize(0, width * slots.Length);
        // A start page beyond the end becomes the last one: 5 with three slots gives 2.
        SetupPaging(pages, Math.Min(startPageIndex, slots.Length - 1));
        dispUpdateRemainSec = DispUpdateSpanSec;
    }

    public void Clear()
    {
        foreach (var group in itemList) Destroy(group.Owner);
        itemList.Clear();
    }

    public void UpdateLogic()
    {
        pagedInfiniteScroll.UpdateLogic();
        // Once the time left reaches zero the groups refresh and a full 60 seconds start again;
        // any overshoot is dropped.
        if ((dispUpdateRemainSec -= Time.Delta) > 0) return;
        foreach (var group in itemList) group.DispUpdate();
        dispUpdateRemainSec = DispUpdateSpanSec;
    }

    public void SetButtonEnabled(bool on)
    {
        foreach (var group in itemList) group.SetButtonEnabled(on);
    }

    void SetupPaging(UIRect[,] pages, int start)
    {
        pageIndex.Init();
        pageIndex.Setup(pages.Length);
        pagedInfiniteScroll.IndextInit();
        pagedInfiniteScroll.SetPageNum(pages.Length, 1, pages);
        pagedInfiniteScroll.SetPageChangeCallback(() => pageIndex.ActivateIndex(GetCurrentPageIndex()));
        pagedInfiniteScroll.ToStartIndex(start, 0);
        // A single page has nothing to scroll to.
        pagedInfiniteScroll.SetEnabled(pages.Length > 1);
    }

    void SetShopIds(UIShopCampaignSlotData[] slots)
    {
        // A slot may have null for either kind of product, which counts as none.
        campignIds = NewOnes(slots.SelectMany(static slot => slot.datas ?? []));
        campignSpIds = NewOnes(slots.SelectMany(static slot => slot.spDatas ?? []));
    }

    public static int[] NewOnes(IEnumerable<UIShopCampaignProduct> products) =>
        [.. products.Where(static product => product.isNew).Select(static product => product.id)];
}

/// <summary>One campaign's products; more than four don't fit.</summary>
public sealed class UIShopProductItemGroup : Component
{
    /// <summary>The panels for one to four products.</summary>
    static readonly int[][] itemUsingPattern = [[0], [0, 2], [0, 1, 2], [0, 1, 2, 3]];

    [Authored("each below an object of its own")] UIShopProductItem[] items = [];

    public void Setup(
        UIShopCampaignSlotData slot, Action<UIShopCampaignData> callback, Action<UIShopCampaignSpData> spCallback)
    {
        var products = slot.campaignType == CampaignType.CampaignSp
            ? (UIShopCampaignProduct[]?)slot.spDatas : slot.datas;
        // The count picks the pattern: two products take panels 0 and 2, and six are cut to the
        // first four. Null or empty gives no panels, so the filling loop never touches products.
        var used = products is [_, ..] ? itemUsingPattern[Math.Min(products.Length, itemUsingPattern.Length) - 1] : [];
        for (var i = 0; i < items.Length; i++) items[i].Owner.Active = items[i].Owner.Parent!.Active = used.Contains(i);
        for (var i = 0; i < used.Length; i++)
        {
            var panel = items[used[i]];
            panel.SetCallback(callback);
            panel.SetCallback(spCallback);
            // The first argument is the product's place, not the panel's: with two products, panel
            // 2 gets place 1.
            panel.SetData(i, products![i]);
        }
    }

    public void DispUpdate()
    {
        foreach (var item in items) item.DispUpdate();
    }

    public void SetButtonEnabled(bool on)
    {
        foreach (var item in items) item.SetButtonEnabled(on);
    }
}
