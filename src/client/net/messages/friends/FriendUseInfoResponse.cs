/*
 * Puts the received friend use rows into DataManager's FriendUseInfoList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class FriendUseInfoResponse : ListResponse<T_FRIEND_USE_INFO, FriendUseInfo>
{
    protected override List<FriendUseInfo> Target => DataManager.Instance.FriendUseInfoList;
}
