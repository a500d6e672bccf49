/*
 * Passes the given id to Friends, which ends the friendship for this exchange's player.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Ends a friendship.</summary>
sealed class FriendDelete() : RequestHandler(URL_FRIEND_DELETE)
{
    public override void Answer(Exchange exchange)
    {
        new Friends(exchange).End(exchange.Number(P_FRIEND_ID));
    }
}
