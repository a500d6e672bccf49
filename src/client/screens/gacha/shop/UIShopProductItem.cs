/*
 * Draws one row of the shop list, for a product paid in crystals or a pack of crystals, and passes
 * a click to the callback for that kind. SetData fills the whole row, while DispUpdate redoes only
 * the stock and the time left. The buy button is held by two separate switches: Enabled follows
 * sale and stock, and the Active flag of its owner follows the banner.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Shop;

/// <summary>A campaign's product or a pack of crystals: banner, price, stock and the time that is left.</summary>
public sealed class UIShopProductItem : UIItemRenderer
{
    /// <summary>An end further away is as good as none.</summary>
    const int FarDays = 999;

    [Authored] UIProxyButton buyButton;
    [Authored] UIResourceImage banner;
    [Authored("shown for packs")] SceneObject diamondTextRoot, currencySignText;
    [Authored] Label payDiamondValueText, freeDiamondValueText;
    [Authored("shown for products")] SceneObject currencySignIcon;
    [Authored("only paid crystals will do")] SceneObject paySignText;
    [Authored] SceneObject soldoutIcon, limitTextRoot;
    [Authored] Label priceText, limitTimeText, stockText;
    [Authored("grey when it can't be bought")] Graphic[] tinted = [];
    [Authored] NewMarkPlace newAnimNode;

    Action<UIShopCampaignData>? callback;
    Action<UIShopCampaignSpData>? spCallback;
    /// <summary>
    /// Remembers whether sale and stock allow buying, so that SetButtonEnabled(true) can't wake a
    /// row that is sold out or over.
    /// </summary>
    bool isSetBtnEnable;

    UIShopCampaignProduct? Product => UserData as UIShopCampaignProduct;

    public UIShopCampaignData? GetData() => UserData as UIShopCampaignData;

    public void SetCallback(Action<UIShopCampaignData>? callback) => this.callback = callback;

    public void SetCallback(Action<UIShopCampaignSpData>? spCallback) => this.spCallback = spCallback;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        // UserData is already replaced at this point, so after null data DispUpdate and a click do
        // nothing.
        if (Product is not { } product) return;
        this.BindTexts();
        priceText.Text = Wording.Grouped(product.price);
        // A product that isn't a pack is taken to be a UIShopCampaignData; the else branch relies
        // on that.
        if (product is UIShopCampaignSpData pack) SetupPriceDispForCampaignSp(pack);
        else SetupPriceDispForCampaign((PayType)GetData()!.catalystItemId);
        DispUpdate();
        ShowBanner(true);
        newAnimNode.SetNew(product.isNew);
        buyButton.SetClickCallback(OnClickBuyButton);
    }

    /// <summary>Follows the clock.</summary>
    public void DispUpdate()
    {
        if (Product is { } product) SetupStockAndLimit(product, ConnectHost.Current.GetNowJST());
    }

    public void SetButtonEnabled(bool on) => buyButton.Enabled = on && isSetBtnEnable;

    /// <summary>Nobody buys what they haven't seen: the button comes with the banner.</summary>
    public void ShowBanner(bool show)
    {
        var button = buyButton.Owner;
        // Hidden at once, before the banner is asked for. Of the two callbacks below, the first
        // shows the button only when it is given true, and the second shows it without a test.
        button.Active = false;
        banner.Setup(show ? Product?.bannerPath : null, ResourceUtil.CacheType.Shop, isNativeSize: false,
            isRead => button.Active = isRead, () => button.Active = true);
    }

    /// <summary>Until the stock is full again, or else until the sale ends; null where neither matters.</summary>
    public static string? GetLimitTimeText(UIShopCampaignProduct product, DateTime now)
    {
        // The reset counts only if stock is limited, some is gone, it resets at all, and it does
        // so no later than the sale ends. With 3 of 5 left, a reset in 2 days and an end in 10,
        // the time runs to the reset; with 5 of 5 it runs to the end.
        var isRenewed = product.maxStock != 0 && product.curStock != product.maxStock
            && product.stockResetDays != 0 && product.stockResetDate <= product.endDate;
        // Sold out with no reset to wait for: the null makes SetupLimitTimeText hide the whole
        // field.
        if (product.IsSoldOut && !isRenewed) return null;
        var (span, days) = isRenewed
            ? (product.stockResetDate - now, ShopMsg.DaysToReset) : (product.endDate - now, ShopMsg.DaysToEnd);
        // Tested from the largest unit down, and only that unit is shown. 2 days and 5 hours give
        // 2 days; 5 hours and 20 minutes give 5 hours, from the next number; 20 seconds are raised
        // to 1 minute. From 1000 days on, Always is shown.
        return span < TimeSpan.Zero ? Wording.Of(ShopMsg.Over)
            : span.Days > FarDays ? Wording.Of(ShopMsg.Always)
            : span.Days > 0 ? Wording.Of(days, span.Days)
            : span.Hours > 0 ? Wording.Of(days + 1, span.Hours)
            : Wording.Of(days + 2, Math.Max(span.Minutes, 1));
    }

    void SetupPriceDispForCampaign(PayType payType)
    {
        // This method and its counterpart for packs both set the same four flags, so a row used
        // again keeps nothing from the other kind.
        diamondTextRoot.Active = currencySignText.Active = false;
        currencySignIcon.Active = true;
        paySignText.Active = payType == PayType.PayTypePay;
    }

    void SetupPriceDispForCampaignSp(UIShopCampaignSpData pack)
    {
        diamondTextRoot.Active = currencySignText.Active = true;
        currencySignIcon.Active = paySignText.Active = false;
        payDiamondValueText.Text = Wording.Of(ShopMsg.PaidCrystals, pack.payDiamondNum);
        freeDiamondValueText.Text = Wording.Of(ShopMsg.FreeCrystals, pack.freeDiamondNum);
    }

    void SetupStockAndLimit(UIShopCampaignProduct product, DateTime now)
    {
        // The moment of the end itself already counts as over.
        var isOver = product.endDate <= now;
        SetupLimitTimeText(GetLimitTimeText(product, now));
        // A maxStock of 0 means unlimited, so no figures are shown.
        stockText.Text = product.maxStock == 0
            ? Wording.Of(ShopMsg.NoLimit) : Wording.Of(ShopMsg.Stock, product.curStock, product.maxStock);
        // The first colour tells whether any stock is left; multiplying by the second greys it
        // once the sale is over, or leaves it unchanged.
        stockText.Color = (product.IsSoldOut ? UIConst.NegativeColor : UIConst.PositiveColor)
            * (isOver ? UIConst.GrayedColor : Color.White);
        // Kept in the field as well as on the button, since the icon and tint below and
        // SetButtonEnabled read it later.
        buyButton.Enabled = isSetBtnEnable = !isOver && !product.IsSoldOut;
        soldoutIcon.Active = !isSetBtnEnable;
        foreach (var graphic in tinted) graphic.Color = isSetBtnEnable ? Color.White : UIConst.GrayedColor;
    }

    void SetupLimitTimeText(string? time)
    {
        limitTextRoot.Active = time is not null;
        limitTimeText.Text = time ?? "";
    }

    void OnClickBuyButton()
    {
        // Both callbacks may be set on one row; the type of its data decides which is called.
        if (UserData is UIShopCampaignData product) callback?.Invoke(product);
        else if (UserData is UIShopCampaignSpData pack) spCallback?.Invoke(pack);
    }
}
