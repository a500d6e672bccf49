/*
 * Collects gifts, sending their ids joined into a single text value.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_GIFT_RECEIVE", "9XhTg6Hy", "3hqWys50NURPZ2BX", "bLybj7GGhiQ0nzwZ", Error = "0710")]
public sealed class FriendGiftReceiveRequest(List<long> giftIDs)
    : UserRequest(T_OPE_FRIEND.GetJsonFriendGiftReceive(giftIDs));
