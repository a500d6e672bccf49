/*
 * Directs the user's arena point shop rows to their DataManager list, matching entries by shop id
 * and ignoring the schedule.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserArenaPointShopInfoResponse : ListResponse<T_USER_ARENA_POINT_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserArenaPointShopInfoList;

    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
