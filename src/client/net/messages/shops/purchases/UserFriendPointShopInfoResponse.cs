/*
 * Directs the user's friend point shop rows to their DataManager list, with the shop id alone
 * identifying an entry.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserFriendPointShopInfoResponse : ListResponse<T_USER_FRIEND_POINT_SHOP_INFO, UserShopInfo>
{
    protected override List<UserShopInfo> Target => DataManager.Instance.UserFriendPointShopInfoList;

    protected override bool IsSame(in UserShopInfo entry, in UserShopInfo row) => entry.ShopId == row.ShopId;
}
