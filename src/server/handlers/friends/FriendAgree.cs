/*
 * Passes the given id to Friends, which does the accepting for the player of this exchange.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Accepts somebody as a friend.</summary>
sealed class FriendAgree() : RequestHandler(URL_FRIEND_AGREE)
{
    public override void Answer(Exchange exchange)
    {
        new Friends(exchange).Agree(exchange.Number(P_FRIEND_ID));
    }
}
