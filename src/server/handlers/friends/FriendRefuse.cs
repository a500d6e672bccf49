/*
 * Ends whatever friendship or request stands with the player named by P_FRIEND_ID, leaving the
 * checks and the change to Friends.End.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells somebody no.</summary>
sealed class FriendRefuse() : RequestHandler(URL_FRIEND_REFUSE)
{
    public override void Answer(Exchange exchange)
    {
        new Friends(exchange).End(exchange.Number(P_FRIEND_ID));
    }
}
