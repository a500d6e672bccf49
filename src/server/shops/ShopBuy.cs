/*
 * Answers a purchase: it checks the count and that the named schedule offers the product now, then
 * takes the price, hands over the goods and updates the player's ledger record.
 */
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Shops;

/// <summary>Sells a product as long as it is in stock.</summary>
abstract class ShopBuy(string path, Shop shop, string idColumn, string scheduleColumn) : RequestHandler(path)
{
    public override void Answer(Exchange exchange)
    {
        var product = shop.Find(exchange, exchange.Number(idColumn));
        var scheduleId = exchange.Number(scheduleColumn);
        var count = exchange.Number(P_BUY_CNT);
        if (count < 1) throw Refusal.NotNow;
        if (!shop.SchedulesOf(exchange, product).Any(schedule => schedule.ShopScheduleId == scheduleId))
            throw Refusal.Over;
        exchange.Goods.Pay(product.Price, count);
        exchange.Goods.Sell(product.Items, count);
        // Asked before the record changes, since it judges by the old count and day.
        var isRenewed = shop.IsRenewed(exchange, product);
        // Holds references, so the assignments below write into the player's record itself.
        var purchase = shop.Ledger.Of(exchange.Player, product.Id);
        if (purchase.Count == 0 || isRenewed)
        {
            purchase.Count = 0;
            purchase.Day = $"{exchange.Time.Day}";
        }
        purchase.ScheduleId = scheduleId;
        purchase.Count += count;
        // With a stock of 3 and 2 already bought, 2 more make 4 and are refused.
        if (product.Stock > 0 && purchase.Count > product.Stock) throw Refusal.SoldOut;
    }
}
