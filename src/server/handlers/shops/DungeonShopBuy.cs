using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sells what a dungeon's merchant has. Each thing is there once; one without a switch, never.</summary>
sealed class DungeonShopBuy() : RequestHandler(URL_DUNGEON_SHOP_BUY)
{
    public override void Answer(Exchange exchange)
    {
        var (product, texts) = exchange.Rules.Get<DungeonShopMst>(exchange.Number(P_DUNGEON_SHOP_ID));
        var once = product.SWITCH_COMPValue(texts);
        if (string.IsNullOrEmpty(once) || exchange.Progress.IsOn(once)) throw Refusal.SoldOut;
        exchange.Progress.Need(product.SWITCH_NEEDValue(texts));
        exchange.Goods.Pay(CmnItemType.CmnItemTypeZel, 0, product.ZEL_BUY);
        exchange.Goods.Sell(product.PRODUCT_INFOValue(texts));
        exchange.Progress.TurnOn(once);
    }
}
