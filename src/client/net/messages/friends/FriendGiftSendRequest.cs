/*
 * Sends gifts to several friends, their ids joined into one text value.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_GIFT_SEND", "3Y7eh8jR", "KBYMoTMqx9NVatXT", "hXtzrNFfryLF2avj", Error = "0709")]
public sealed class FriendGiftSendRequest(List<long> friendIDs)
    : UserRequest(T_OPE_FRIEND.GetJsonFriendGiftSend(friendIDs));
