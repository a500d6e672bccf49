/*
 * Reads the comma-separated friend ids from P_TARGET_FRIEND_INFO and hands them to Gifts.Send,
 * which does all the giving.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Gives to friends, which earns points.</summary>
sealed class GiftSend() : RequestHandler(URL_FRIEND_GIFT_SEND)
{
    public override void Answer(Exchange exchange)
    {
        new Gifts(exchange).Send(Numbers.List(exchange.Text(P_TARGET_FRIEND_INFO), ','));
    }
}
