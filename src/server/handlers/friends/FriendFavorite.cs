/*
 * Sets or removes the favorite mark of a friend, then tells the people anew.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Marks a friend.</summary>
sealed class FriendFavorite() : RequestHandler(URL_FRIEND_FAVORITE)
{
    public override void Answer(Exchange exchange)
    {
        var id = exchange.Number(P_FRIEND_ID);
        // Refused before the entry is touched.
        if (!exchange.Player.Friendships.Has(id)) throw Refusal.Unknown.Returning();
        // Only 1 sets the mark; another number removes it.
        exchange.Player.Friendships[id].IsFavorite = exchange.Number(P_FAVORITE) == 1;
        new People(exchange).Tell();
    }
}
