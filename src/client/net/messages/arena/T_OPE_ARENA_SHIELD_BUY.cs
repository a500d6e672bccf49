using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ARENA_SHIELD_BUY()
    : RecordTable<T_OPE_ARENA_SHIELD_BUY, OpeArenaShieldBuy>(ConnectkeyConst.T_OPE_ARENA_SHIELD_BUY,
    Column(P_ARENA_SHIELD_SHOP_ID, (ref r) => ref r.ArenaShieldShopId))
{
    public static JsonKeyValue GetJson(int arenaShieldShopId) => Row(arenaShieldShopId);
}

public sealed class ArenaShieldShopBuy(int arenaShieldShopId)
    : UserRequest(AT_ARENA_SHIELD_SHOP_BUY, ATK_ARENA_SHIELD_SHOP_BUY, URL_ARENA_SHIELD_SHOP_BUY,
        T_OPE_ARENA_SHIELD_BUY.GetJson(arenaShieldShopId))
{
    public override void OnKpiEvent()
    {
        TrackId(AdSdk.TrackList.ShopBuyShield, arenaShieldShopId);
        Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.ExpFlagBuyShield, 1);
    }
}
