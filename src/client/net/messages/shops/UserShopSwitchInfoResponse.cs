/*
 * Directs shop switch rows to DataManager's list, where schedule id and shop type together decide
 * whether two rows are the same.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserShopSwitchInfoResponse : ListResponse<T_USER_SHOP_SWITCH_INFO, UserShopSwitchInfo>
{
    protected override List<UserShopSwitchInfo> Target => DataManager.Instance.UserShopSwitchInfoList;

    protected override bool IsSame(in UserShopSwitchInfo entry, in UserShopSwitchInfo row) =>
        entry.ShopScheduleId == row.ShopScheduleId && entry.ShopType == row.ShopType;
}
