/*
 * Carries a click on a product through to a finished exchange. OnClickShopItem picks one of three
 * flows and runs it as the Purchase state machine, which keeps the page locked until it ends. The
 * buying flow asks for a count, checks for overflow, sends the request, shows what was received
 * and then refreshes the shop.
 */
namespace Tessary.UI.Shop;

public sealed partial class UIShopExchangePage
{
    [Authored] SceneObject exchangeDialogTemplate;

    UIShopExchangeDialog? exchangeDialogInstace;

    void OnClickShopItem(int index)
    {
        if (IsLocK() || curShopParam is not { category: < ExchangeShopCategory.Zel } shop) return;
        // The index fits because the list sorted this same array in place.
        var chosen = shop.productItemParams[index];
        // Sold out is tested first, so it wins over too little currency.
        msm.Run(PurchaseSMName, chosen.data.IsSoldOut ? StateNoneStock()
            : chosen.isEnoughCost ? StateSelectCount(shop, chosen.data) : StateInsufficientCatalyst(shop));
    }

    static IEnumerator StateNoneStock()
    {
        yield return ShopMsg.Tell(ShopMsg.ExchangeSoldOut);
    }

    static IEnumerator StateInsufficientCatalyst(ShopParam shop)
    {
        // Each category has two neighbouring messages, title then body: category 2 uses offsets 4
        // and 5.
        var title = ShopMsg.TooFewOfCategory + 2 * (int)shop.category;
        yield return MessageBox.Told(Wording.Of(title, shop.CatalystName), Wording.Of(title + 1, shop.CatalystName));
    }

    IEnumerator StateSelectCount(ShopParam shop, UIShopExchangeData product)
    {
        var reward = product.rewardItemData;
        // Made on first use and kept for later purchases; the page destroys it in OnDestroyed.
        if (exchangeDialogInstace == null)
            exchangeDialogInstace = exchangeDialogTemplate.Copy().Get<UIShopExchangeDialog>()!;
        exchangeDialogInstace.Init(product, shop, Held(reward.itemType, reward.id).amount);
        var count = Flows.Await<int>(exchangeDialogInstace.EnterModal);
        yield return count;
        // Below one, nothing is bought. OnStoreChanged skips its refresh during a purchase, so the
        // page catches up here.
        if (count.Value < 1)
        {
            // The shop may have closed meanwhile.
            ResetCurShop();
            yield break;
        }
        // The check is on units, not exchanges: 3 exchanges of 10 are tested as 30, and on
        // overflow no request is sent.
        if (CommonUtil.CheckPossesionOverflow(reward.itemType, reward.id, count.Value * reward.possession, -1))
            CommonUIManager.Instance.OpenItemOverflowWarningDialog();
        else yield return StateConnectBuy(shop, product, count.Value);
    }

    IEnumerator StateConnectBuy(ShopParam shop, UIShopExchangeData product, int count)
    {
        var call = ServerCall.Send(RequestFor(shop.category, product, count));
        yield return call;
        if (call.Succeeded) yield return Flows.Await(closed => StateCompleteBuy(shop, product, count, closed));
        // Runs after a failure too; after a success, only once the result window has closed.
        ResetCurShop();
    }

    /// <summary>
    /// OnClickShopItem lets through only categories below Zel, so the default case serves the event
    /// shop.
    /// </summary>
    static BaseRequest RequestFor(ExchangeShopCategory category, UIShopExchangeData product, int count) =>
        category switch
        {
            ExchangeShopCategory.RedCrystal => new RedCrystalShopBuy(product.id, product.sheduleID, count),
            ExchangeShopCategory.ArenaPoint => new ArenaPointShopBuy(product.id, product.sheduleID, count),
            ExchangeShopCategory.FriendPoint => new FriendPointShopBuy(product.id, product.sheduleID, count),
            _ => new EventShopBuy(product.id, product.sheduleID, count),
        };

    static void StateCompleteBuy(ShopParam shop, UIShopExchangeData product, int count, Action closed)
    {
        var window = CommonUIManager.Instance.GetItem();
        var reward = product.rewardItemData;
        UISound.Play(SeId.Achieve);
        window.EnterModalGetItem(reward.itemType, reward.id, reward.possession * count, isShort: true,
            isNotHolder: true, Wording.Of(ShopMsg.Exchanged), closed, showIconItemName: false);
        window.SetExplainText(Wording.Of(ShopMsg.SpentOfCategory + (int)shop.category, product.price * count));
    }
}
