using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendListRequest(int reinReq) : UserRequest(AT_FRIEND_LIST, ATK_FRIEND_LIST, URL_FRIEND_LIST)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_FRIEND.ClassName(), T_OPE_FRIEND.GetJsonFriendList(reinReq));
}
