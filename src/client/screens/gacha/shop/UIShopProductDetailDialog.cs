/*
 * Shows what a product holds and how many crystals would be left, then tells the caller whether
 * the player wants it. The dialog buys nothing itself: OnHide hands Purchase or Cancel to the
 * callback, and the shop page does the checks and the server call. It also closes by itself when
 * the sale ends. The list class fills its rows from either of two kinds of item data.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Shop;

/// <summary>What a product holds and what it leaves of the player's crystals.</summary>
public sealed class UIShopProductDetailDialog : UICommonWindow
{
    public enum ResultType { Purchase = 0, Cancel = 1 }

    [Authored] UIShopProductDetailItemList itemList;
    [Authored] UICmnConfirmVariableDialog.ChangingVariableIndicator resourceIndicator;
    [Authored] UIProxyButton purchaseButton, cancelButton;

    Action<ResultType>? cacheCallback;
    /// <summary>
    /// Starts as Cancel and only OnPurchase changes it, so the cancel button and the end of the
    /// sale both report Cancel.
    /// </summary>
    ResultType resultType = ResultType.Cancel;
    DateTime endDate;

    public static UIShopProductDetailDialog CreateInstance(SceneObject template) =>
        template.Copy().Get<UIShopProductDetailDialog>()!;

    public void EnterModal(UIShopCampaignData data, Action<ResultType> callback)
    {
        cacheCallback = callback;
        endDate = data.endDate;
        this.BindTexts();
        SetResource(data);
        purchaseButton.SetClickCallback(OnPurchase);
        cancelButton.SetClickCallback(Close);
        StartModal(null, LayerTypes.High, false);
        itemList.Setup(data.rewardItemData);
    }

    protected override void OnStoreChanged()
    {
        // Closes only when the remaining time is below zero; at exactly zero the dialog stays
        // open.
        if (UIConst.RemainingTime(endDate).Ticks < 0) Close();
    }

    protected override void OnHide()
    {
        cacheCallback?.Invoke(resultType);
        base.OnHide();
    }

    void SetResource(UIShopCampaignData data)
    {
        var payType = (PayType)data.catalystItemId;
        var have = DataManager.Instance.UserDia.GetByPayType(payType);
        // The second figure is what would be left and may be negative: 300 held at a price of 500
        // gives -200, in the wording for a price too high.
        resourceIndicator.Show(true, GetResourceLabelMsg(payType),
            Wording.Of(ShopMsg.Price, have),
            Wording.Of(have < data.price ? ShopMsg.PriceTooHigh : ShopMsg.Price, have - data.price));
    }

    static string GetResourceLabelMsg(PayType payType) =>
        Wording.Of(payType == PayType.PayTypePay ? ShopMsg.HeldPaid : ShopMsg.Held);

    void OnPurchase()
    {
        // Must be set before ExitModal, since OnHide reports it.
        resultType = ResultType.Purchase;
        ExitModal();
    }
}

public sealed class UIShopProductDetailItemList : UIItemGrid
{
    public void Setup(SimpleItemData[] items) => Fill([.. items]);

    public void Setup(ItemParam[] items) => Fill([.. items.Cast<object>()]);

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var row = (UIMessageDetailAttachItem)renderer;
        row.UserData = data;
        row.Activate(true);
        // Fill has widened both kinds of data to object, so the type found at run time chooses the
        // row's Setup.
        if (data is SimpleItemData simple) row.Setup(itemIndex, simple);
        else if (data is ItemParam item) row.Setup(itemIndex, item);
    }

    void Fill(object[] items)
    {
        Init();
        CreateItems(items);
        LayoutItems();
    }
}
