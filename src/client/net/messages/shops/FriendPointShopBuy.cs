using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class FriendPointShopBuy(int shopID, int shopScheduleID, int buyCount)
    : UserRequest(AT_FRIEND_POINT_SHOP_BUY, ATK_FRIEND_POINT_SHOP_BUY, URL_FRIEND_POINT_SHOP_BUY)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_SHOP_BUY.ClassName(), T_OPE_SHOP_BUY.GetFriendPointJson(shopID, shopScheduleID, buyCount));

    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopFriendPoint, shopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
