/*
 * Asks for the friend list, passing reinReq on as the single value.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_LIST", "T4iC5BRW", "Yh7v0pRF9rf3eDew", "MIu948Wb6vYJKG5A", Error = "0705")]
public sealed class FriendListRequest(int reinReq) : UserRequest(T_OPE_FRIEND.GetJsonFriendList(reinReq));
