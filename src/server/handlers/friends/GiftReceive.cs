/*
 * Grants the contents of the listed gifts and takes each out of the player's list.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Unpacks gifts of friends.</summary>
sealed class GiftReceive() : RequestHandler(URL_FRIEND_GIFT_RECEIVE)
{
    public override void Answer(Exchange exchange)
    {
        var gifts = exchange.Player.Gifts.All;
        foreach (var id in Numbers.List(exchange.Text(P_GIFT_RECEIVE_INFO), ','))
        {
            // Looked up anew for each id, as RemoveAt shifts the later ones. A gift without a rule
            // goes without a grant.
            var index = gifts.FindIndex(gift => gift.GiftSendID == id);
            if (index < 0) continue;
            if (exchange.Rules.TryGet<GiftMst>(gifts[index].GiftID, out var gift))
                exchange.Goods.Grant(gift.GIFT_INFOValue(exchange.Rules.All<GiftMst>()));
            gifts.RemoveAt(index);
        }
    }
}
