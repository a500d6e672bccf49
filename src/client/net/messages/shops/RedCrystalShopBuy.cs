/*
 * Buys from the red crystal shop through the shared T_OPE_SHOP_BUY row; its KPI event tracks the
 * shop id and also reports the ExpFlagBuyChangeItem profile value as 1.
 */
namespace Tessary.Connect;

[ServerAction("RED_CRYSTAL_SHOP_BUY", "0X5A2dWY", "oGmbQ1XUfzcvVbvh", "T5UPCBvUgZ68YIFV", Error = "0504")]
public sealed class RedCrystalShopBuy(int redCrystalShopID, int redCrystalShopScheduleID, int buyCount)
    : UserRequest(T_OPE_SHOP_BUY.GetRedCrystalJson(redCrystalShopID, redCrystalShopScheduleID, buyCount))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopRedCrystal, redCrystalShopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
