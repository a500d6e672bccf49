using System.Collections;
using Tessary.Connect;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;

namespace Tessary.UI.Shop;

public sealed partial class UIShopPage
{
    bool IsBusyCycleThread() =>
        cycleModule.GetState() is ShopCycleModule.CycleState.Update or ShopCycleModule.CycleState.Finish;

    bool IsBusyMainThread() =>
        msm.IsActiveSM(SMNameLoadSS) || msm.IsActiveSM(SMNameFriendExtend) || msm.IsActiveSM(SMNameArenaShield)
        || msm.IsActiveSM(SMNamePurchase) || msm.IsActiveSM(SMNameWebview);

    static void OnCrystal() => UIPageManager.Instance.ShowDiamond(null);

    static void OnExchange() => UIShopExchangePage.Open(null, ExchangeShopCategory.RedCrystal, 0);

    void OnArenaShield()
    {
        if (!IsBusyCycleThread()) msm.Run(SMNameArenaShield, Sell(arenaShieldModule));
    }

    void OnSelectProductItem(UIShopCampaignData product)
    {
        if (!IsBusyCycleThread()) msm.Run(SMNamePurchase, StateDetail(product));
    }

    void OnSelectCampaignSpItem(UIShopCampaignSpData pack)
    {
        if (!IsBusyCycleThread()) OnCrystal();
    }

    void RecreateProductList(bool isDefaultPage)
    {
        ShopExchangeDataHolder.InitCampaignData();
        ShopExchangeDataHolder.InitCampaignSpData();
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
        for (module.Start(); module.IsBusy; module.UpdateLogic()) yield return null;
        SetupFriendCountText();
    }

    IEnumerator StateDetail(UIShopCampaignData product)
    {
        if (product.IsSoldOut)
        {
            yield return ShopMsg.Tell(ShopMsg.SoldOut);
            yield break;
        }
        var answer = Flows.Await<UIShopProductDetailDialog.ResultType>(
            give => UIShopProductDetailDialog.CreateInstance(productDetailDialogTemplate).EnterModal(product, give));
        yield return answer;
        if (answer.Value != UIShopProductDetailDialog.ResultType.Purchase) yield break;

        if (DataManager.Instance.UserDia.GetByPayType((PayType)product.catalystItemId) < product.price)
            yield return ShopMsg.Tell(ShopMsg.TooFewCrystals);
        else if (product.rewardItemData.Any(IsTooMuch)) CommonUIManager.Instance.OpenItemOverflowWarningDialog(null);
        else yield return StateConnectBuy(product);

        static bool IsTooMuch(SimpleItemData item) =>
            CommonUtil.CheckPossesionOverflow(item.type, item.id, item.quantity, -1);
    }

    IEnumerator StateConnectBuy(UIShopCampaignData product)
    {
        var call = ServerCall.Send(new CampaignShopBuy(product.id, product.scheduleID, 1));
        yield return call;
        if (call.Succeeded)
        {
            DataHolders.SetPossessionsModified();
            UISound.Play(SeId.Achieve);
            yield return ShopMsg.Tell(ShopMsg.Bought);
        }
        RecreateProductList(isDefaultPage: !call.Succeeded);
    }

    /// <summary>A new stock is put out when the player is in the middle of nothing.</summary>
    IEnumerator StateCycleCheck()
    {
        while (true)
        {
            for (cycleModule.Start(); cycleModule.GetState() != ShopCycleModule.CycleState.Finish;)
            {
                yield return null;
                cycleModule.UpdateLogic();
                if (cycleModule.GetState() == ShopCycleModule.CycleState.WaitAccept && !IsBusyMainThread())
                    cycleModule.AcceptUpdate();
            }
            RecreateProductList(isDefaultPage: true);
        }
    }
}
