using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendDelete(int friendID)
    : UserRequest(AT_FRIEND_DELETE, ATK_FRIEND_DELETE, URL_FRIEND_DELETE, T_OPE_FRIEND.GetJsonFriendSend(friendID));
