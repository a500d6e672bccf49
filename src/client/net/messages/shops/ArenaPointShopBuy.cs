using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaPointShopBuy(int arenaPointShopID, int arenaPointShopScheduleID, int buyCount)
    : UserRequest(AT_ARENA_POINT_SHOP_BUY, ATK_ARENA_POINT_SHOP_BUY, URL_ARENA_POINT_SHOP_BUY,
        T_OPE_SHOP_BUY.GetArenaPointJson(arenaPointShopID, arenaPointShopScheduleID, buyCount));
