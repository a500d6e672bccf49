/*
 * Buys with friend points through the shared T_OPE_SHOP_BUY row; its KPI event tracks the shop id
 * and also reports the ExpFlagBuyChangeItem profile value as 1.
 */
namespace Tessary.Connect;

[ServerAction("FRIEND_POINT_SHOP_BUY", "eN9QU7aZ", "rS7LAcusq5QfSvnZ", "dcCjZ2zzfYZdtQx4")]
public sealed class FriendPointShopBuy(int friendPointShopID, int friendPointShopScheduleID, int buyCount)
    : UserRequest(T_OPE_SHOP_BUY.GetFriendPointJson(friendPointShopID, friendPointShopScheduleID, buyCount))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopFriendPoint, friendPointShopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
