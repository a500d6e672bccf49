/*
 * Maps the friend use table to FriendUseInfo and puts its rows into DataManager's
 * FriendUseInfoList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// All four columns have a field, the user id included.
/// </summary>
[Wire("zKtfDQb6")]
public sealed class T_FRIEND_USE_INFO()
    : RecordTable<T_FRIEND_USE_INFO, FriendUseInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_USE_YMD, (ref r) => ref r.UseYmd),
    Column(P_REIN_INFO, (ref r) => ref r.ReinInfo),
    Column(P_GIFT_INFO, (ref r) => ref r.GiftInfo));

public sealed class FriendUseInfoResponse : ListResponse<T_FRIEND_USE_INFO, FriendUseInfo>
{
    protected override List<FriendUseInfo> Target => DataManager.Instance.FriendUseInfoList;
}
