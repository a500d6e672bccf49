using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendGiftReceiveRequest(List<long> giftIDs)
    : UserRequest(AT_FRIEND_GIFT_RECEIVE, ATK_FRIEND_GIFT_RECEIVE, URL_FRIEND_GIFT_RECEIVE,
        T_OPE_FRIEND.GetJsonFriendGiftReceive(giftIDs));
