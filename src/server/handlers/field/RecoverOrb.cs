/*
 * Refills one kind of orb for diamonds.
 */
using Vantrel.Server.Field;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sells a full set of orbs.</summary>
sealed class RecoverOrb() : RequestHandler(URL_RECOVER_ORB)
{
    public override void Answer(Exchange exchange)
    {
        var orb = exchange.Rules.Get<OrbMst>(exchange.Number(P_ORB_ID)).Row;
        var orbs = new Orbs(exchange.Player, exchange.Rules, exchange.Time);
        // A full set ends the request before any payment.
        if (orbs.Count(orb).Owned >= orb.MAX_CNT) return;
        // The price is the same however many orbs are missing.
        exchange.Goods.Pay(CmnItemType.CmnItemTypeDia, (int)PayType.PayTypePriority, orb.HEAL_DIA);
        orbs.Fill(orb);
    }
}
