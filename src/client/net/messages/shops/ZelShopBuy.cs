using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ZelShopBuy(int zelShopID, int zelShopScheduleID, int buyCount)
    : UserRequest(AT_ZEL_SHOP_BUY, ATK_ZEL_SHOP_BUY, URL_ZEL_SHOP_BUY,
        T_OPE_SHOP_BUY.GetZelJson(zelShopID, zelShopScheduleID, buyCount));
