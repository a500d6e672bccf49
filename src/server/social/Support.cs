namespace Vantrel.Server.Social;

/// <summary>Another player's help in a quest earns friend points, more when it is a friend's.</summary>
static class Support
{
    public static void Thank(Exchange exchange, int friendId)
    {
        if (friendId == 0) return;
        var friendships = exchange.Player.Friendships;
        var isFriend = friendships.Has(friendId) && friendships[friendId].State == Friendship.States.Friends;
        exchange.Goods.Grant(CmnItemType.CmnItemTypeFriendPoint, 0, exchange.Rules.Define(
            isFriend ? DefineMstConst.DEFINE_FRIEND_POINT_HELPER : DefineMstConst.DEFINE_FRIEND_POINT_OTHERS));
        ref var helpers = ref exchange.Player.FriendUseOn(exchange.Time.Day).ReinInfo;
        if (!Numbers.List(helpers, ',').Contains(friendId)) helpers = Numbers.Append(helpers, friendId);
    }
}
