/*
 * Ends a friendship, sending the friend id alone.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_DELETE", "GR1sVKc9", "hBb4F4b5uxNUmYHj", "PAxl57xCJoKzeUhO", Error = "0703")]
public sealed class FriendDelete(int friendID) : UserRequest(T_OPE_FRIEND.GetJsonFriendSend(friendID));
