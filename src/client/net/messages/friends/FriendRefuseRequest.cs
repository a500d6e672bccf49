/*
 * Turns down another player's friend request, sending the friend id alone.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_REFUSE", "oqxA5F3i", "SBSu8OPzerLGWY91", "GhfGMlEWCinLPy6S", Error = "0706")]
public sealed class FriendRefuseRequest(int friendID) : UserRequest(T_OPE_FRIEND.GetJsonFriendSend(friendID));
