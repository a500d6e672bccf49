/*
 * Ties the purchase handling of ShopBuy to the friend point shop and its request fields.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class FriendPointShopBuy()
    : ShopBuy(URL_FRIEND_POINT_SHOP_BUY, ShopList.FriendPoint, P_FRIEND_POINT_SHOP_ID, P_FRIEND_POINT_SHOP_SCHEDULE_ID);
