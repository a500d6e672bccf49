/*
 * Directs the user's red crystal shop rows to their DataManager list, with the shop id alone
 * identifying an entry.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserRedCrystalShopInfoResponse : ListResponse<T_USER_RED_CRYSTAL_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserRedCrystalShopInfoList;

    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
