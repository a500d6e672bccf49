using States = Vantrel.Server.Players.Friendship.States;

namespace Vantrel.Server.Social;

/// <summary>
/// Makes and ends friendships, on both sides. People of the world become friends as soon as they are asked.
/// </summary>
sealed class Friends(Exchange exchange)
{
    const string FirstApplicants = "DEFINE_FIRST_APPLICANTS";

    readonly People people = new(exchange);

    /// <summary>Some people of the world have asked every new player.</summary>
    public void Welcome()
    {
        foreach (var id in Numbers.List(exchange.Rules.DefineText(FirstApplicants), ','))
            exchange.Player.Friendships[id].State = States.WasAsked;
    }

    /// <summary>Whoever asks somebody who has asked them is agreed with at once.</summary>
    /// <exception cref="Refusal">The player has asked already, or has too many friends.</exception>
    public void Ask(int friendId)
    {
        var player = exchange.Player;
        var asked = people.Find(friendId);
        var wasAsked = player.Friendships.Has(friendId) && player.Friendships[friendId].State == States.WasAsked;
        if (player.Friendships.Has(friendId) && !wasAsked) throw Refusal.NotNow.Returning();
        if (!wasAsked && exchange.Players.FindFriend(friendId) is { } other)
        {
            if (Count(player, States.Asked) >= Limits(player.Team.Value.Lv).FRIEND_REQ_CNT
                || Count(other, States.WasAsked) >= Limits(asked.TeamLv).FRIEND_RES_CNT)
                throw Full;
            player.Friendships[friendId].State = States.Asked;
            exchange.Touch(other).Friendships[player.FriendId].State = States.WasAsked;
        }
        else
        {
            Befriend(asked);
        }
        people.Tell();
    }

    public void Agree(int friendId)
    {
        var player = exchange.Player;
        if (!player.Friendships.Has(friendId) || player.Friendships[friendId].State != States.WasAsked)
            throw Refusal.Unknown.Returning();
        Befriend(people.Find(friendId));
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

    void Befriend(FreindLeadUnitInfo other)
    {
        var player = exchange.Player;
        if (IsFull(people.FaceOf(player)) || IsFull(other)) throw Full;
        player.Friendships[other.FriendID].State = States.Friends;
        if (exchange.Players.FindFriend(other.FriendID) is { } real)
            exchange.Touch(real).Friendships[player.FriendId].State = States.Friends;
    }

    bool IsFull(FreindLeadUnitInfo face) => face.FriendCnt >= Limits(face.TeamLv).FRIEND_CNT + face.FriendCntAdd;

    TeamLvMst Limits(int rank) => exchange.Rules.Get<TeamLvMst>(rank).Row;

    static int Count(Player player, States state) => player.Friendships.Count(friendship => friendship.State == state);

    static Refusal Full => new Refusal("フレンドがいっぱいです。|There is no room for more friends.").Returning();
}
