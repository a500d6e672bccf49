/*
 * Ties the purchase handling of ShopBuy to the zel shop and its request fields.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class ZelShopBuy() : ShopBuy(URL_ZEL_SHOP_BUY, ShopList.Zel, P_ZEL_SHOP_ID, P_ZEL_SHOP_SCHEDULE_ID);
