/*
 * Buys from the event shop; its KPI event tracks the shop id and also reports the
 * ExpFlagBuyChangeItem profile value as 1.
 */
namespace Tessary.Connect;

[ServerAction("EVENT_SHOP_BUY", "9pou7qYb", "FBrslQgyKEIs23CQ", "MTAkSn8UvDBCaVaS")]
public sealed class EventShopBuy(int eventShopID, int eventShopScheduleID, int buyCount)
    : UserRequest(T_OPE_SHOP_BUY.GetEventJson(eventShopID, eventShopScheduleID, buyCount))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopEvent, eventShopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
