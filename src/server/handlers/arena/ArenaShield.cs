using System.Globalization;
using Tessary.Constants;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sells protection from attacks, for a while. Its times are universal.</summary>
sealed class ArenaShield() : RequestHandler(URL_ARENA_SHIELD_SHOP_BUY)
{
    public override void Answer(Exchange exchange)
    {
        var (offer, texts) = exchange.Rules.Get<ArenaShieldShopMst>(exchange.Number(P_ARENA_SHIELD_SHOP_ID));
        var now = exchange.Time.Instant;
        ref var last = ref exchange.Player.ArenaShields[offer.ARENA_SHIELD_SHOP_ID].LastBuyDate;
        if (Read(last).AddSeconds(offer.REPURCHASE_SEC) > now) throw Refusal.SoldOut;
        exchange.Goods.Pay(offer.COST_INFOValue(texts));
        last = Write(now);
        ref var until = ref exchange.Player.Arena.Value.shield_time;
        until = Write((Read(until) > now ? Read(until) : now).AddSeconds(offer.SHIELD_INCREASE_SEC));
    }

    static string Write(DateTime time) => time.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture);

    public static DateTime Read(string time)
    {
        DateTime.TryParseExact(
            time, UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var value);
        return value;
    }
}
