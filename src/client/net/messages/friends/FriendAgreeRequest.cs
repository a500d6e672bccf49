/*
 * Accepts another player's friend request, sending the friend id alone.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_AGREE", "m6iBzq2L", "LSjC1cv58K9oVKpd", "MvUNhmMNA5tqBY4M", Error = "0702")]
public sealed class FriendAgreeRequest(int friendID) : UserRequest(T_OPE_FRIEND.GetJsonFriendSend(friendID));
