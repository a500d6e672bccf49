/*
 * Defines the row with the shop id of a shield and the request that buys it.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("jEg6qqIa")]
public sealed class T_OPE_ARENA_SHIELD_BUY()
    : RecordTable<T_OPE_ARENA_SHIELD_BUY, OpeArenaShieldBuy>(
    Column(P_ARENA_SHIELD_SHOP_ID, (ref r) => ref r.ArenaShieldShopId))
{
    /// <summary>
    /// One value for the one column; a new column needs a new argument here.
    /// </summary>
    public static JsonKeyValue GetJson(int arenaShieldShopId) => Row(arenaShieldShopId);
}

[ServerAction("ARENA_SHIELD_SHOP_BUY", "sZ76gwjt", "jKiRAz49MTvdQcs7", "j530pC3agwUtVpBb", Error = "0606")]
public sealed class ArenaShieldShopBuy(int arenaShieldShopId)
    : UserRequest(T_OPE_ARENA_SHIELD_BUY.GetJson(arenaShieldShopId))
{
    /// <summary>
    /// Reports the shield's shop id, then a profile flag that is 1 for whichever shield was bought.
    /// </summary>
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopBuyShield, arenaShieldShopId);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyShield, 1);
    }
}
