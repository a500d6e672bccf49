namespace Vantrel.Server.Social;

/// <summary>One gift a day for each friend. People of the world give theirs in return.</summary>
sealed class Gifts(Exchange exchange)
{
    public void Send(int[] friendIds)
    {
        var player = exchange.Player;
        var people = new People(exchange);
        var friends = people.Who(Friendship.States.Friends).ToDictionary(static friend => friend.FriendID);
        var self = people.FaceOf(player);
        ref var sent = ref player.FriendUseOn(exchange.Time.Day).GiftInfo;
        foreach (var id in friendIds.Except(Numbers.List(sent, ',')))
        {
            // The other one may have ended it meanwhile.
            if (!friends.TryGetValue(id, out var friend)) continue;
            sent = Numbers.Append(sent, id);
            exchange.Goods.Grant(
                CmnItemType.CmnItemTypeFriendPoint, 0, exchange.Rules.Define(DefineMstConst.DEFINE_FRIEND_POINT_GIFT));
            if (exchange.Players.FindFriend(id) is { } other) Deliver(exchange.Touch(other), self);
            else Deliver(player, friend);
        }
    }

    /// <summary>Other players add to them, so a reply wouldn't hold them by itself.</summary>
    public void Tell() => exchange.Tell<T_USER_GIFT_INFO, UserGiftInfo>(exchange.Player.Gifts.All);

    void Deliver(Player receiver, in FreindLeadUnitInfo sender)
    {
        var gifts = receiver.Gifts.All;
        gifts.Add(new UserGiftInfo
        {
            GiftSendID = gifts.Select(static gift => gift.GiftSendID).DefaultIfEmpty().Max() + 1,
            SendYMD = exchange.Time.Date,
            FriendIDFrom = sender.FriendID,
            UnitDressIDFrom = sender.UnitDressID,
            UnitDressLvFrom = sender.UnitDressLV,
            HandleNameFrom = sender.HandleName,
            TeamLvFrom = sender.TeamLv,
            UserIDTo = receiver.Id,
            FriendIDTo = receiver.FriendId,
            GiftID = Numbers.Parse(sender.GiftInfo),
        });
    }
}
