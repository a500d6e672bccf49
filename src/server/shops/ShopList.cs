/*
 * Ties each shop's number to its goods table, its schedule table and the ledger in the player's
 * data that holds its counts, and then treats the shops alike through one array. IsStockDue only
 * asks whether some count is due, while RenewStocks sets the due ones to zero; both go by each
 * shop's DueStocks. The shops themselves are shared by all exchanges, and what changes belongs to
 * the exchange's player.
 */
namespace Vantrel.Server.Shops;

/// <summary>All kinds of shops, by the numbers that the game gives them.</summary>
static class ShopList
{
    public static readonly Shop Campaign = new Shop<CampaignShopMst, T_CAMPAIGN_SHOP_SCHEDULE_MST>(
        1, Ledger.In(static player => player.CampaignShop), ShopProduct.Of);

    /// <summary>Sells packs of premium currency for money, which no request of the game does.</summary>
    public static readonly Shop CampaignSp = new Shop<CampaignSpShopMst, T_CAMPAIGN_SP_SHOP_SCHEDULE_MST>(
        2, Ledger.In(static player => player.CampaignSpShop), ShopProduct.Of);

    public static readonly Shop RedCrystal = new Shop<RedCrystalShopMst, T_RED_CRYSTAL_SHOP_SCHEDULE_MST>(
        3, Ledger.In(static player => player.RedCrystalShop), ShopProduct.Of);

    public static readonly Shop Event = new Shop<EventShopMst, T_EVENT_SHOP_SCHEDULE_MST>(
        4, Ledger.In(static player => player.EventShop), ShopProduct.Of);

    public static readonly Shop FriendPoint = new Shop<FriendPointShopMst, T_FRIEND_POINT_SHOP_SCHEDULE_MST>(
        5, Ledger.In(static player => player.FriendPointShop), ShopProduct.Of);

    public static readonly Shop Zel = new Shop<ZelShopMst, T_ZEL_SHOP_SCHEDULE_MST>(
        6, Ledger.In(static player => player.ZelShop), ShopProduct.Of);

    public static readonly Shop ArenaPoint = new Shop<ArenaPointShopMst, T_ARENA_POINT_SHOP_SCHEDULE_MST>(
        7, Ledger.In(static player => player.ArenaPointShop), ShopProduct.Of);

    /// <summary>
    /// Static fields are set in the order of the text, so this must stay below the shops: further
    /// up it would hold nulls. A shop that is left out gets neither Welcome nor renewal.
    /// </summary>
    static readonly Shop[] all = [Campaign, CampaignSp, RedCrystal, Event, FriendPoint, Zel, ArenaPoint];

    public static bool IsStockDue(Exchange exchange) => all.Any(shop => shop.DueStocks(exchange).Any());

    /// <summary>To a new player only what comes later is new.</summary>
    public static void Welcome(Exchange exchange)
    {
        foreach (var shop in all)
            foreach (var product in shop.Products(exchange)) shop.NoteSeen(exchange, product);
    }

    public static void RenewStocks(Exchange exchange)
    {
        // The due ids are listed before any count of that shop changes, so the query isn't running
        // while its own grounds shift.
        foreach (var shop in all)
            foreach (var id in shop.DueStocks(exchange).ToList()) shop.Ledger.Of(exchange.Player, id).Count = 0;
    }
}
