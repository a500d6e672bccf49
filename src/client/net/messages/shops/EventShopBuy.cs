using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class EventShopBuy(int eventShopID, int eventShopScheduleID, int buyCount)
    : UserRequest(AT_EVENT_SHOP_BUY, ATK_EVENT_SHOP_BUY, URL_EVENT_SHOP_BUY,
        T_OPE_SHOP_BUY.GetEventJson(eventShopID, eventShopScheduleID, buyCount))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopEvent, eventShopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
