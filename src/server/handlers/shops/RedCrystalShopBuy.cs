/*
 * Ties the purchase handling of ShopBuy to the red crystal shop and its request fields.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class RedCrystalShopBuy()
    : ShopBuy(URL_RED_CRYSTAL_SHOP_BUY, ShopList.RedCrystal, P_RED_CRYSTAL_SHOP_ID, P_RED_CRYSTAL_SHOP_SCHEDULE_ID);
