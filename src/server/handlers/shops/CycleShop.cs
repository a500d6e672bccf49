/*
 * Answers with the server's time, the time of the next cycle and whether stock is due. Stock is
 * not renewed here, merely reported. At second 1000 with a margin of 300, the next cycle is at
 * 1300.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>What an open shop asks for every few minutes.</summary>
sealed class CycleShop() : RequestHandler(URL_CYCLE_SHOP_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        var margin = exchange.Rules.Margin(DefineMstConst.DEFINE_CYCLE_SHOP_MARGIN_SEC);
        exchange.Tell<T_OPE_CYCLE_SHOP_UPDATE, OpeCycleShopUpdate>(new OpeCycleShopUpdate
        {
            ServerTime = exchange.Time.Seconds,
            NextCycleTime = exchange.Time.Seconds + margin,
            CycleShopMarginSec = margin,
            UpdateShopStockState = ShopList.IsStockDue(exchange) ? 1 : 0,
        });
    }
}
