/*
 * Tells every face in People that has no entry at all in the player's friendships, so anybody with
 * an entry is left out, whatever its state.
 */
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells who could become a friend.</summary>
sealed class FriendSuggest() : RequestHandler(URL_FRIEND_SUGGEST)
{
    public override void Answer(Exchange exchange)
    {
        var people = new People(exchange);
        people.Tell(
            T_FRIEND_LEAD_UNIT_INFO_SUGGEST, people.All.Where(face => !exchange.Player.Friendships.Has(face.FriendID)));
    }
}
