using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendGiftSendRequest(List<long> friendIDs)
    : UserRequest(AT_FRIEND_GIFT_SEND, ATK_FRIEND_GIFT_SEND, URL_FRIEND_GIFT_SEND,
        T_OPE_FRIEND.GetJsonFriendGiftSend(friendIDs));
