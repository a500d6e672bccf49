/*
 * Reads the user's friend point shop rows, with dates and purchase count, into UserShopInfo
 * records bound for DataManager's friend point list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// UserShopInfo has no field set here for the shop kind, so the list holding a record is what tells
/// it.
/// </summary>
[Wire("Lbpk4L5p"), Wire("DvnA6duC", "_UPDATE")]
public sealed class T_USER_FRIEND_POINT_SHOP_INFO()
    : RecordTable<T_USER_FRIEND_POINT_SHOP_INFO, UserShopInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_FRIEND_POINT_SHOP_ID, (ref r) => ref r.ShopId),
    Column(P_FRIEND_POINT_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Column(P_START_YMD, (ref r) => ref r.StartYmd),
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.LastAccessYmd),
    Column(P_BUY_CNT, (ref r) => ref r.BuyCnt));

public sealed class UserFriendPointShopInfoResponse : ListResponse<T_USER_FRIEND_POINT_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserFriendPointShopInfoList;

    /// <summary>
    /// Schedule id is ignored, so one shop matches across schedules.
    /// </summary>
    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
