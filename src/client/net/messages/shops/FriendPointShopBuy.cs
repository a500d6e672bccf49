using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendPointShopBuy(int friendPointShopID, int friendPointShopScheduleID, int buyCount)
    : UserRequest(AT_FRIEND_POINT_SHOP_BUY, ATK_FRIEND_POINT_SHOP_BUY, URL_FRIEND_POINT_SHOP_BUY,
        T_OPE_SHOP_BUY.GetFriendPointJson(friendPointShopID, friendPointShopScheduleID, buyCount))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopFriendPoint, friendPointShopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
