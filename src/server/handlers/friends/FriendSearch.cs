/*
 * Looks up one player by the number in P_FRIEND_ID and tells the result as a list of one face
 * under the search table.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Finds a player by the friend id.</summary>
sealed class FriendSearch() : RequestHandler(URL_FRIEND_SEARCH)
{
    public override void Answer(Exchange exchange)
    {
        var people = new People(exchange);
        people.Tell(T_FRIEND_LEAD_UNIT_INFO_SEARCH, [people.Find(exchange.Number(P_FRIEND_ID))]);
    }
}
