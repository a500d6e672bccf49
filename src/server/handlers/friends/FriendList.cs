using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells the player's friends and, for the choice of a support, who else could help.</summary>
sealed class FriendList() : RequestHandler(URL_FRIEND_LIST)
{
    public override void Answer(Exchange exchange)
    {
        var people = new People(exchange);
        people.Tell();
        new Gifts(exchange).Tell();
        if (exchange.Number(P_REIN_REQ) == 0) return;
        var friendships = exchange.Player.Friendships;
        people.Tell(T_FRIEND_LEAD_UNIT_INFO_REIN, people.All.Where(face =>
            !friendships.Has(face.FriendID) || friendships[face.FriendID].State != Friendship.States.Friends));
    }
}
