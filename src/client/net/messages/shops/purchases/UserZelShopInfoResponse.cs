/*
 * Directs the user's zel shop rows to their DataManager list, matching entries by shop id and not
 * schedule.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserZelShopInfoResponse : ListResponse<T_USER_ZEL_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserZelShopInfoList;

    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
