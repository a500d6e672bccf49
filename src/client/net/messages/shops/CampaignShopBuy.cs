using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class CampaignShopBuy(int shopID, int shopScheduleID, int buyCount)
    : UserRequest(AT_CAMPAIGN_SHOP_BUY, ATK_CAMPAIGN_SHOP_BUY, URL_CAMPAIGN_SHOP_BUY,
        T_OPE_SHOP_BUY.GetCampaignJson(shopID, shopScheduleID, buyCount))
{
    public override void OnKpiEvent() => TrackId(AdSdk.TrackList.ShopCrystal, shopID);
}
