using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendRefuseRequest(int friendID)
    : UserRequest(AT_FRIEND_REFUSE, ATK_FRIEND_REFUSE, URL_FRIEND_REFUSE, T_OPE_FRIEND.GetJsonFriendSend(friendID));
