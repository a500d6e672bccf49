/*
 * Buys an arena shield by its shop id and reports the purchase to analytics.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaShieldShopBuy(int arenaShieldShopId)
    : UserRequest(AT_ARENA_SHIELD_SHOP_BUY, ATK_ARENA_SHIELD_SHOP_BUY, URL_ARENA_SHIELD_SHOP_BUY)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_ARENA_SHIELD_BUY.ClassName(), T_OPE_ARENA_SHIELD_BUY.GetJson(arenaShieldShopId));

    /// <summary>
    /// Makes two reports: which shield was bought, and a profile flag set to 1 whatever the shield.
    /// </summary>
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopBuyShield, arenaShieldShopId);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyShield, 1);
    }
}
