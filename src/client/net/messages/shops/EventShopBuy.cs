using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class EventShopBuy(int shopID, int shopScheduleID, int buyCount)
    : UserRequest(AT_EVENT_SHOP_BUY, ATK_EVENT_SHOP_BUY, URL_EVENT_SHOP_BUY)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_SHOP_BUY.ClassName(), T_OPE_SHOP_BUY.GetEventJson(shopID, shopScheduleID, buyCount));

    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopEvent, shopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
