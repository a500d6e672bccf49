/*
 * Carries the page's selling side: what a click starts, how a purchase goes from the detail dialog
 * to the server, and how new stock is put out. The flows are coroutines that msm runs by name. Two
 * tests keep them apart: clicks are ignored while the cycle module is updating, and the cycle loop
 * holds back while a main flow is active. A purchase answered by the server, whether it succeeded
 * or failed, and a renewal of stock both end by rebuilding the product list.
 */
namespace Tessary.UI.Shop;

public sealed partial class UIShopPage
{
    /// <summary>
    /// WaitAccept doesn't count as busy: the player may still start a flow then, and
    /// StateCycleCheck waits for it to end.
    /// </summary>
    bool IsBusyCycleThread() =>
        cycleModule.GetState() is ShopCycleModule.CycleState.Update or ShopCycleModule.CycleState.Finish;

    /// <summary>
    /// SMNameCycle is left out because the cycle flow itself asks this; it would otherwise wait for
    /// itself forever.
    /// </summary>
    bool IsBusyMainThread() =>
        msm.IsActiveSM(SMNameLoadSS) || msm.IsActiveSM(SMNameFriendExtend) || msm.IsActiveSM(SMNameArenaShield)
        || msm.IsActiveSM(SMNamePurchase) || msm.IsActiveSM(SMNameWebview);

    static void OnCrystal() => UIPageManager.Instance.ShowDiamond(null);

    static void OnExchange() => UIShopExchangePage.Open(ExchangeShopCategory.RedCrystal, 0);

    void OnFriendExtend() => msm.Run(SMNameFriendExtend, Sell(friendExtendModule));

    /// <summary>
    /// Handed straight to the menu button, not through Bind, so it has to make the cycle test
    /// itself.
    /// </summary>
    void OnArenaShield()
    {
        if (!IsBusyCycleThread()) msm.Run(SMNameArenaShield, Sell(arenaShieldModule));
    }

    void OnSelectProductItem(UIShopCampaignData product)
    {
        if (!IsBusyCycleThread()) msm.Run(SMNamePurchase, product.IsSoldOut ? StateNoneStock() : StateDetail(product));
    }

    void OnSelectCampaignSpItem(UIShopCampaignSpData pack)
    {
        if (!IsBusyCycleThread()) OnCrystal();
    }

    void RecreateProductList(bool isDefaultPage)
    {
        // Read before the list is cleared, so that after a purchase the player returns to the same
        // page.
        var page = isDefaultPage ? 0 : productList.GetCurrentPageIndex();
        productList.Clear();
        productList.Setup(OnSelectProductItem, OnSelectCampaignSpItem, page);
    }

    static IEnumerator Read(Action<Action> showNotice)
    {
        yield return Flows.Await(showNotice);
    }

    IEnumerator Sell(CrystalSaleModule module)
    {
        // The module is polled one step a frame. The friend count is written afterwards, since a
        // sale may have changed it.
        for (module.Start(); module.IsBusy; module.UpdateLogic()) yield return null;
        SetupFriendCountText();
    }

    static IEnumerator StateNoneStock()
    {
        yield return ShopMsg.Tell(ShopMsg.SoldOut);
    }

    IEnumerator StateDetail(UIShopCampaignData selectData)
    {
        var productResult = Flows.Await<UIShopProductDetailDialog.ResultType>(
            give => UIShopProductDetailDialog.CreateInstance(productDetailDialogTemplate).EnterModal(selectData, give));
        yield return productResult;
        if (productResult.Value != UIShopProductDetailDialog.ResultType.Purchase) yield break;

        // The dialog lets a player press purchase even when short, so the balance is tested here,
        // for the product's own pay type. With 50 held and a price of 100 the server is never
        // asked.
        if (DataManager.Instance.UserDia.GetByPayType((PayType)selectData.catalystItemId) < selectData.price)
            yield return ShopMsg.Tell(ShopMsg.TooFewCrystals);
        else if (selectData.rewardItemData.Any(IsTooMuch)) CommonUIManager.Instance.OpenItemOverflowWarningDialog();
        else yield return StateConnectBuy(selectData);

        static bool IsTooMuch(SimpleItemData item) =>
            CommonUtil.CheckPossesionOverflow(item.type, item.id, item.quantity, -1);
    }

    IEnumerator StateConnectBuy(UIShopCampaignData selectData)
    {
        var call = ServerCall.Send(new CampaignShopBuy(selectData.id, selectData.scheduleID, 1));
        yield return call;
        if (call.Succeeded) yield return StateCompleteBuy();
        else RecreateProductList(isDefaultPage: true);
    }

    IEnumerator StateCompleteBuy()
    {
        UISound.Play(SeId.Achieve);
        yield return ShopMsg.Tell(ShopMsg.Bought);
        RecreateProductList(isDefaultPage: false);
    }

    /// <summary>A new stock is put out when the player is in the middle of nothing.</summary>
    IEnumerator StateCycleCheck()
    {
        while (true)
        {
            // Each round starts the module and steps it once a frame until it waits for acceptance
            // and no main flow runs. The loop has no end of its own.
            cycleModule.Start();
            while (cycleModule.GetState() != ShopCycleModule.CycleState.WaitAccept || IsBusyMainThread())
            {
                yield return null;
                cycleModule.UpdateLogic();
            }
            yield return StateCycleUpdate();
        }
    }

    IEnumerator StateCycleUpdate()
    {
        cycleModule.AcceptUpdate();
        cycleModule.UpdateLogic();
        // The list is rebuilt only after the module has reached Finish, and from the first page.
        for (; cycleModule.GetState() != ShopCycleModule.CycleState.Finish; cycleModule.UpdateLogic())
            yield return null;
        RecreateProductList(isDefaultPage: true);
    }
}
