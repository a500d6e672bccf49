using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendListRequest(int reinReq)
    : UserRequest(AT_FRIEND_LIST, ATK_FRIEND_LIST, URL_FRIEND_LIST, T_OPE_FRIEND.GetJsonFriendList(reinReq));
