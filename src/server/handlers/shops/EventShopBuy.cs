/*
 * Ties the purchase handling of ShopBuy to the event shop and its request fields.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class EventShopBuy() : ShopBuy(URL_EVENT_SHOP_BUY, ShopList.Event, P_EVENT_SHOP_ID, P_EVENT_SHOP_SCHEDULE_ID);
