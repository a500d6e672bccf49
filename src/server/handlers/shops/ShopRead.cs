/*
 * Goes through the shops one after another, each with a request field of its own, and has the shop
 * note the products listed there.
 */
using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Notes which products the player has seen.</summary>
sealed class ShopRead() : RequestHandler(URL_UPDATE_SHOP_READ)
{
    public override void Answer(Exchange exchange)
    {
        Mark(exchange, ShopList.Campaign, P_CAMPAIGN_SHOP_INFO);
        Mark(exchange, ShopList.CampaignSp, P_CAMPAIGN_SP_SHOP_INFO);
        Mark(exchange, ShopList.RedCrystal, P_RED_CRYSTAL_SHOP_INFO);
        Mark(exchange, ShopList.Event, P_EVENT_SHOP_INFO);
        Mark(exchange, ShopList.FriendPoint, P_FRIEND_POINT_SHOP_INFO);
        Mark(exchange, ShopList.Zel, P_ZEL_SHOP_INFO);
        Mark(exchange, ShopList.ArenaPoint, P_ARENA_POINT_SHOP_INFO);
    }

    /// <summary>
    /// The field holds ids parted by commas, so "3,7" notes products 3 and 7. An id is looked up in
    /// the shop whose field it came in, so a field paired with the wrong shop would mark the wrong
    /// products.
    /// </summary>
    static void Mark(Exchange exchange, Shop shop, string column)
    {
        foreach (var id in Numbers.List(exchange.Text(column), ',')) shop.NoteSeen(exchange, shop.Find(exchange, id));
    }
}
