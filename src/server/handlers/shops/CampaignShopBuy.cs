/*
 * Ties the purchase handling of ShopBuy to the campaign shop and its request fields.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

sealed class CampaignShopBuy()
    : ShopBuy(URL_CAMPAIGN_SHOP_BUY, ShopList.Campaign, P_CAMPAIGN_SHOP_ID, P_CAMPAIGN_SHOP_SCHEDULE_ID);
