/*
 * Passes the friend id in P_FRIEND_ID to Friends.Ask, which does the asking; no check of the id
 * happens here.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Asks somebody to be a friend.</summary>
sealed class FriendRequest() : RequestHandler(URL_FRIEND_REQUEST)
{
    public override void Answer(Exchange exchange)
    {
        new Friends(exchange).Ask(exchange.Number(P_FRIEND_ID));
    }
}
