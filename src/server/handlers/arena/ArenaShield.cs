/*
 * Sells a shield that starts now or extends the running one, and notes the whole protected period
 * for the player's visits.
 */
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
        // With a wait of 300 seconds, buying again is refused after 299 and allowed after 300.
        if (GameTime.Read(last) is { } bought && bought.AddSeconds(offer.REPURCHASE_SEC) > now) throw Refusal.SoldOut;
        exchange.Goods.Pay(offer.COST_INFOValue(texts));
        last = GameTime.Write(now);
        ref var until = ref exchange.Player.Arena.Value.shield_time;
        ref var shield = ref exchange.Player.ArenaVisit.Value;
        var begin = GameTime.Read(until) is { } end && end > now ? end : now;
        // Without a running shield a new period starts now; otherwise ShieldFrom stays and only
        // the end moves.
        if (begin == now || GameTime.Read(shield.ShieldUntil) is not { } whole)
        {
            shield.ShieldFrom = GameTime.Write(now);
            whole = begin;
        }
        // With 100 seconds left, an offer of 600 ends 700 seconds from now.
        until = GameTime.Write(begin.AddSeconds(offer.SHIELD_INCREASE_SEC));
        shield.ShieldUntil = GameTime.Write(whole.AddSeconds(offer.SHIELD_INCREASE_SEC));
    }
}
