/*
 * Ties the purchase handling of ShopBuy to the arena point shop and its request fields.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class ArenaPointShopBuy()
    : ShopBuy(URL_ARENA_POINT_SHOP_BUY, ShopList.ArenaPoint, P_ARENA_POINT_SHOP_ID, P_ARENA_POINT_SHOP_SCHEDULE_ID);
