using Tessary.Data;
using Tessary.Master;
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using States = Vantrel.Server.Players.Friendship.States;

namespace Vantrel.Server.Social;

/// <summary>
/// Makes and ends friendships, on both sides. People of the world become friends as soon as they are asked.
/// </summary>
sealed class Friends(Exchange exchange)
{
    readonly People people = new(exchange);

    /// <exception cref="Refusal">The player has asked already, was asked, or has too many friends.</exception>
    public void Ask(int friendId)
    {
        var player = exchange.Player;
        people.Find(friendId);
        if (player.Friendships.Has(friendId)) throw Refusal.NotNow;
        if (exchange.Players.FindFriend(friendId) is { } other)
        {
            var limits = exchange.Rules.Get<TeamLvMst>(player.Team.Value.Lv).Row;
            if (Count(player, States.Asked) >= limits.FRIEND_REQ_CNT) throw Full;
            player.Friendships[friendId].State = States.Asked;
            exchange.Touch(other).Friendships[player.FriendId].State = States.WasAsked;
        }
        else
        {
            Befriend(player, friendId);
        }
        people.Tell();
    }

    public void Agree(int friendId)
    {
        var player = exchange.Player;
        if (!player.Friendships.Has(friendId) || player.Friendships[friendId].State != States.WasAsked)
            throw Refusal.Unknown;
        Befriend(player, friendId);
        if (exchange.Players.FindFriend(friendId) is { } other) Befriend(exchange.Touch(other), player.FriendId);
        people.Tell();
    }

    /// <summary>Also takes back or refuses what one has asked the other.</summary>
    public void End(int friendId)
    {
        exchange.Player.Friendships.Remove(friendId);
        if (exchange.Players.FindFriend(friendId) is { } other)
            exchange.Touch(other).Friendships.Remove(exchange.Player.FriendId);
        people.Tell();
    }

    void Befriend(Player player, int friendId)
    {
        var capacity =
            exchange.Rules.Get<TeamLvMst>(player.Team.Value.Lv).Row.FRIEND_CNT + player.Team.Value.FriendCntAdd;
        if (Count(player, States.Friends) >= capacity) throw Full;
        player.Friendships[friendId].State = States.Friends;
    }

    static int Count(Player player, States state) => player.Friendships.Count(friendship => friendship.State == state);

    static Refusal Full => new("フレンドがいっぱいです。\nThere is no room for more friends.");
}
