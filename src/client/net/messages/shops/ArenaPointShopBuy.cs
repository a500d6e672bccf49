/*
 * Buys from the arena point shop, with T_OPE_SHOP_BUY placing the ids in that shop's columns.
 */
namespace Tessary.Connect;

[ServerAction("ARENA_POINT_SHOP_BUY", "nM0az7Go", "0DgxJmOWJvHfNLGG", "XFUQec9qcj9uLX4w")]
public sealed class ArenaPointShopBuy(int arenaPointShopID, int arenaPointShopScheduleID, int buyCount)
    : UserRequest(T_OPE_SHOP_BUY.GetArenaPointJson(arenaPointShopID, arenaPointShopScheduleID, buyCount));
