using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendAgreeRequest(int friendID)
    : UserRequest(AT_FRIEND_AGREE, ATK_FRIEND_AGREE, URL_FRIEND_AGREE, T_OPE_FRIEND.GetJsonFriendSend(friendID));
