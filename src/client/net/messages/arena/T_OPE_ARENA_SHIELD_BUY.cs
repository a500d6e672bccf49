using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_ARENA_SHIELD_BUY()
    : RecordTable<T_OPE_ARENA_SHIELD_BUY, OpeArenaShieldBuy>(ConnectkeyConst.T_OPE_ARENA_SHIELD_BUY,
    Column(P_ARENA_SHIELD_SHOP_ID, (ref r) => ref r.ArenaShieldShopId))
{
    public static JsonKeyValue GetJson(int arenaShieldShopId) => Row(arenaShieldShopId);
}
