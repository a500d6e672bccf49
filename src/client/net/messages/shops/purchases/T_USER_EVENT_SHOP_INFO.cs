/*
 * Reads the user's event shop rows, with dates and purchase count, into UserShopInfo records bound
 * for DataManager's event shop list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Event-specific id columns fill the general ShopId and ShopScheduleId fields of the record.
/// </summary>
[Wire("L3aAsedm"), Wire("K8lxkze2", "_UPDATE")]
public sealed class T_USER_EVENT_SHOP_INFO()
    : RecordTable<T_USER_EVENT_SHOP_INFO, UserShopInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_EVENT_SHOP_ID, (ref r) => ref r.ShopId),
    Column(P_EVENT_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Column(P_START_YMD, (ref r) => ref r.StartYmd),
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.LastAccessYmd),
    Column(P_BUY_CNT, (ref r) => ref r.BuyCnt));

public sealed class UserEventShopInfoResponse : ListResponse<T_USER_EVENT_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserEventShopInfoList;

    /// <summary>
    /// Shop id alone decides; a different schedule id or count doesn't make another entry.
    /// </summary>
    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
