/*
 * Directs the user's event shop rows to their DataManager list, matching entries by shop id and
 * not schedule.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserEventShopInfoResponse : ListResponse<T_USER_EVENT_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserEventShopInfoList;

    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
