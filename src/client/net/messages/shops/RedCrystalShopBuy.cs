using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class RedCrystalShopBuy(int redCrystalShopID, int redCrystalShopScheduleID, int buyCount)
    : UserRequest(AT_RED_CRYSTAL_SHOP_BUY, ATK_RED_CRYSTAL_SHOP_BUY, URL_RED_CRYSTAL_SHOP_BUY,
        T_OPE_SHOP_BUY.GetRedCrystalJson(redCrystalShopID, redCrystalShopScheduleID, buyCount))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopRedCrystal, redCrystalShopID);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyChangeItem, 1);
    }
}
