/*
 * Buys from the campaign shop; the KPI event tracks the shop id under ShopCrystal, not under a
 * campaign name.
 */
namespace Tessary.Connect;

[ServerAction("CAMPAIGN_SHOP_BUY", "84vfJZgy", "FAdl3OmlBWLh6ZvE", "nfvhUAeVz2KzbJ6e", Error = "0511")]
public sealed class CampaignShopBuy(int shopID, int shopScheduleID, int buyCount)
    : UserRequest(T_OPE_SHOP_BUY.GetCampaignJson(shopID, shopScheduleID, buyCount))
{
    public override void OnKpiEvent() => TrackId(AdSdk.TrackList.ShopCrystal, shopID);
}
