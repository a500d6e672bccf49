/*
 * Sends a zel shop purchase; T_OPE_SHOP_BUY.GetZelJson packs the shop, schedule and count.
 */
namespace Tessary.Connect;

[ServerAction("ZEL_SHOP_BUY", "He54Qgy2", "6V0iuS4nVa8qXrbF", "xPjbpsV5rPQ5Sl6j", Error = "0506")]
public sealed class ZelShopBuy(int zelShopID, int zelShopScheduleID, int buyCount)
    : UserRequest(T_OPE_SHOP_BUY.GetZelJson(zelShopID, zelShopScheduleID, buyCount));
