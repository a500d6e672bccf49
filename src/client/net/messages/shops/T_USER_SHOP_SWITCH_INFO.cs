/*
 * Reads shop switch rows into UserShopSwitchInfo records and directs them to the list held by
 * DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The user id column is declared without a field, so the record doesn't keep it.
/// </summary>
[Wire("RMRHX6vz"), Wire("mfkUO5tj", "_UPDATE")]
public sealed class T_USER_SHOP_SWITCH_INFO()
    : RecordTable<T_USER_SHOP_SWITCH_INFO, UserShopSwitchInfo>(
    Column(P_USER_ID),
    Column(P_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Column(P_SHOP_TYPE, (ref r) => ref r.ShopType),
    Column(P_SWITCH_INFO, (ref r) => ref r.SwitchInfo));

public sealed class UserShopSwitchInfoResponse : ListResponse<T_USER_SHOP_SWITCH_INFO, UserShopSwitchInfo>
{
    protected override List<UserShopSwitchInfo> Target => DataManager.Instance.UserShopSwitchInfoList;

    /// <summary>
    /// SwitchInfo is left out, so a row with a new switch value still matches its entry.
    /// </summary>
    protected override bool IsSame(in UserShopSwitchInfo entry, in UserShopSwitchInfo row) =>
        entry.ShopScheduleId == row.ShopScheduleId && entry.ShopType == row.ShopType;
}
