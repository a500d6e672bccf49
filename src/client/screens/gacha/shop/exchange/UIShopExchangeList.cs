/*
 * Shows one shop's goods as a grid of rows and tells the owner which row's buy button was clicked.
 * Setup and Refresh both go through Take, which keeps the shop for the rows and sorts its
 * products; SetupRenderer then passes shop and callback to a row along with its product. The row
 * index is reported as it is, so the owner has to look it up in the same, sorted array.
 * UIShopSimpleItemIcon draws the reward's picture, in the rows and in the exchange dialog.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Shop;

/// <summary>A line-up of goods.</summary>
public sealed class UIShopExchangeList : UIItemGrid
{
    /// <summary>
    /// The values are indexes into ViewportTypeOffset, so the two have to keep the same order.
    /// </summary>
    public enum ViewportType { Nomal = 0, Event = 1, Full = 2, Home = 3 }

    static readonly int[] ViewportTypeOffset = [-312, -525, 0, 133];

    [Authored] UIRect scrollContentRect;

    UIShopExchangePage.ShopParam shopParamCache;
    Action<int> buyCallbackCache;

    /// <param name="buyCallback">Told the place among the line-up's products, which are sorted here.</param>
    public void Setup(ViewportType viewportTop, ViewportType viewportBottom, UIShopExchangePage.ShopParam shopParam,
        Action<int> buyCallback)
    {
        // The callback and, through Take, the shop are stored before rows are made, because
        // SetupRenderer reads both.
        buyCallbackCache = buyCallback;
        SetViewportOffset(viewportTop, viewportBottom);
        Init();
        CreateItems(Take(shopParam));
        LayoutItems();
    }

    /// <summary>Shows what has become of the goods, without moving the list.</summary>
    public void Refresh(UIShopExchangePage.ShopParam shopParam) => ReplaceItems(Take(shopParam));

    public void SetViewportOffset(ViewportType top, ViewportType bottom)
    {
        // The same table serves both edges: for the top it is the Y of OffsetMax, where a negative
        // value lowers the edge, and for the bottom it is a margin.
        scrollContentRect.OffsetMax = scrollContentRect.OffsetMax with { Y = ViewportTypeOffset[(int)top] };
        bottomMargin = ViewportTypeOffset[(int)bottom];
    }

    public void SetButtonEnabled(bool on)
    {
        foreach (var row in GetItemRenderersEnumerator()) ((UIShopExchangeItem)row).SetButtonEnabled(on);
    }

    object[] Take(UIShopExchangePage.ShopParam shopParam)
    {
        shopParamCache = shopParam;
        // Higher order first, then lower id, by swapping a and b in the order part only. Order 5,
        // id 9 comes before order 3, id 1, since (3, 9) is below (5, 1); at equal order, id 1
        // comes before id 4. The array is sorted in place, so the ShopParam's owner sees the same
        // order as the rows.
        Array.Sort(shopParam.productItemParams, static (a, b) =>
            (b.data.order, a.data.id).CompareTo((a.data.order, b.data.id)));
        return [.. shopParam.productItemParams];
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        ((UIShopExchangeItem)renderer).SetShopParam(shopParamCache, buyCallbackCache);
        base.SetupRenderer(renderer, itemIndex, data);
    }
}

public sealed class UIShopExchangeItem : UIItemRenderer
{
    const int DaysOfWeek = 7;

    [Authored] Label nameText, descText, stockText, priceText, endDateText, rewardNumText;
    [Authored] UIProxyButton buyButton, iconBtn;
    [Authored("a colour for each category")] ChangeSpriteImage bgPanel;
    [Authored] Image catalystIcon;
    [Authored] UIShopSimpleItemIcon rewardIcon;
    [Authored] SceneObject soldoutIconObj, moreStatusTextObj;
    [Authored] UIQuestShopFeatureStatus[] featureStatusPanels = [];
    [Authored] NewMarkPlace newAnimNode;

    Action<int> buyCallback;
    /// <summary>
    /// False for a sold-out product; SetButtonEnabled reads it so that unlocking the whole list
    /// doesn't make that product buyable.
    /// </summary>
    bool isSetBuyBtnEnable;

    public void SetShopParam(UIShopExchangePage.ShopParam param, Action<int> buyCallback)
    {
        this.buyCallback = buyCallback;
        bgPanel.SetImageColor((int)param.category);
        UIPageManager.Instance.LoadIcon(param.catalystData, catalystIcon.Expect());
    }

    public override void SetData(int index, object? data)
    {
        UserData = data;
        // Data of another kind, null included, is kept in UserData but leaves the row's display as
        // it was.
        if (data is not UIShopExchangePage.ProductItemParam(var product, var isEnoughCost)) return;
        var reward = product.rewardItemData;
        nameText.Text = reward.name;
        descText.Text = reward.shortExplain;
        SetStockFormat(product);
        // Too little currency only changes the price's colour. The buy button still works, and the
        // page answers the click with a message.
        SetPriceText(product.price, isEnoughCost);
        SetEndDateText(product);
        SetRewardNum(reward.possession);
        SetFeatureStatus(product.featureStatuses ?? []);
        // Has to be set before SetButtonEnabled and the new mark below, which both depend on it.
        isSetBuyBtnEnable = !product.IsSoldOut;
        soldoutIconObj.Active = product.IsSoldOut;
        SetButtonEnabled(true);
        newAnimNode.SetNew(isSetBuyBtnEnable && product.isNew);
        rewardIcon.Setup(reward);
        buyButton.SetClickCallback(() => buyCallback(index));
        iconBtn.SetClickCallback(() => UIItemDetailDialog.Show(reward.itemType, reward.id));
    }

    public void SetButtonEnabled(bool on)
    {
        buyButton.Enabled = on && isSetBuyBtnEnable;
        iconBtn.Enabled = on;
    }

    void SetStockFormat(UIShopExchangeData product)
    {
        // The order of cases matters: without a maximum the reset period is ignored. A maximum of
        // 5 with 0 reset days reads as once, with 7 as weekly, and with 3 as every 3 days.
        var text = product switch
        {
            { maxStock: 0 } => ShopMsg.NoLimit,
            { stockResetDays: 0 } => ShopMsg.StockOnce,
            { stockResetDays: DaysOfWeek } => ShopMsg.StockWeekly,
            _ => ShopMsg.StockEvery,
        };
        stockText.Text = Wording.Of(text, product.curStock, product.maxStock, product.stockResetDays);
        stockText.Color = product.IsSoldOut ? UIConst.NegativeColor : UIConst.PositiveColor;
    }

    void SetPriceText(int price, bool isEnoughCost)
    {
        priceText.Text = Wording.Grouped(price);
        priceText.Color = UIConst.GetColor(isEnoughCost);
    }

    void SetEndDateText(UIShopExchangeData product) =>
        endDateText.Text = product.isNoLimitDate ? "" : Wording.Date(ShopMsg.DatePattern, product.endDate);

    /// <summary>
    /// A single unit gets no number; 10 units do.
    /// </summary>
    void SetRewardNum(int quantity) => rewardNumText.Text = quantity < 2 ? "" : Wording.Of(ShopMsg.Quantity, quantity);

    /// <summary>They take the place of the description.</summary>
    void SetFeatureStatus(UIShopExchangeData.FeatureStatus[] statuses)
    {
        // Statuses of value 0 are dropped before counting, so they neither take a panel nor light
        // the mark for more. With five left and three panels, the first three show and the mark
        // lights; with none left, the description comes back.
        var shown = Array.FindAll(statuses, static status => status.value != 0);
        foreach (var (i, panel) in featureStatusPanels.Index())
        {
            panel.Owner.Active = i < shown.Length;
            if (i < shown.Length) panel.SetFeatureStatus((int)shown[i].index, shown[i].value);
        }
        moreStatusTextObj.Active = shown.Length > featureStatusPanels.Length;
        descText.Owner.Active = shown is [];
    }
}

/// <summary>The picture of what an exchange gives, with the mark of its kind.</summary>
public sealed class UIShopSimpleItemIcon : Component
{
    [Authored] ChangeSpriteImage categoryImage;
    [Authored] Image itemImage;
    [Authored("shines behind a unit soul")] SkeletonGraphic soulLight;

    public void Setup(UIItemData item)
    {
        SetCategoryIcon(item);
        soulLight.ShowSoulLight(item.itemType == CmnItemType.CmnItemTypeItemUnitSoul, item.id);
        UIPageManager.Instance.LoadIcon(item.itemType, item.id, itemImage.Expect());
    }

    /// <summary>
    /// Equipment is looked up by subType, materials and important items by subCategory. Other
    /// types, and keys missing from the tables, give -1.
    /// </summary>
    void SetCategoryIcon(UIItemData item) => categoryImage.SetImageSprite(item.itemType switch
    {
        CmnItemType.CmnItemTypeItemEquip =>
            UIItemIcon.EquipTypeToImageIndex.GetValueOrDefault((EquipType)item.subType, -1),
        CmnItemType.CmnItemTypeItemMaterial or CmnItemType.CmnItemTypeItemImportant =>
            UIItemIcon.ItemCategoryToImageIndex.GetValueOrDefault(item.subCategory, -1),
        _ => -1,
    });
}
