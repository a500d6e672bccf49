using System.Globalization;
using Tessary.Constants;
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Shops;

/// <summary>Sells a product as long as it is in stock.</summary>
abstract class ShopBuy(string path, Shop shop, string idColumn, string scheduleColumn) : RequestHandler(path)
{
    protected abstract Purchase Find(Player player, int productId);

    public override void Answer(Exchange exchange)
    {
        var product = shop.Find(exchange, exchange.Number(idColumn));
        var (scheduleId, count) = (exchange.Number(scheduleColumn), exchange.Number(P_BUY_CNT));
        if (count < 1 || !shop.SchedulesOf(exchange, product).Any(schedule => schedule.ShopScheduleId == scheduleId))
            throw Refusal.NotNow;
        exchange.Goods.Pay(product.Price, count);
        exchange.Goods.Grant(product.Items, count);
        var purchase = Find(exchange.Player, product.Id);
        if (IsStockRenewed(purchase.Day, product.ResetDays, exchange.Time.Day))
            (purchase.Count, purchase.Day) = (0, $"{exchange.Time.Day}");
        purchase.ScheduleId = scheduleId;
        purchase.Count += count;
        if (product.Stock > 0 && purchase.Count > product.Stock) throw Refusal.SoldOut;
    }

    static bool IsStockRenewed(string since, int resetDays, int today) =>
        !TryRead(since, out var first)
            || (resetDays > 0 && TryRead($"{today}", out var now) && now >= first.AddDays(resetDays));

    static bool TryRead(string day, out DateTime date) =>
        DateTime.TryParseExact(
            day, UtilityConst.DateTimeFormatYMD, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
}

/// <summary>What the player's records say of one product.</summary>
readonly ref struct Purchase(ref int scheduleId, ref int count, ref string day)
{
    public readonly ref int ScheduleId = ref scheduleId;
    public readonly ref int Count = ref count;
    /// <summary>When the present stock was first bought from.</summary>
    public readonly ref string Day = ref day;
}
