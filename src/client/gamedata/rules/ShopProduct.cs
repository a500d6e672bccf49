using Ovrane.BinarySheet;
using Tessary.Master;

namespace Tessary.Rules;

/// <summary>Something on sale, whichever shop's table it comes from.</summary>
/// <param name="Items">What it brings, "type:id:count,…"; so is the price.</param>
/// <param name="Stock">How often it can be bought; 0 sets no limit.</param>
/// <param name="ResetDays">Days after which the stock is full again; 0 for never.</param>
/// <param name="SwitchIndex">Its place among the marks of the products that the player has seen.</param>
public readonly record struct ShopProduct(
    int Id, int Group, int Order, string? Items, string? Price, int Stock, int ResetDays, int SwitchIndex)
{
    public static ShopProduct Of(RedCrystalShopMst row, IAccessHelper texts) => new(
        row.RED_CRYSTAL_SHOP_ID, row.RED_CRYSTAL_SHOP_GROUP_ID, row.DISPORDER, row.ITEM_INFOValue(texts),
        row.CATALYSTValue(texts), row.STOCK_CNT, row.STOCK_RESET_DAYS, row.SWITCH_INDEX);

    public static ShopProduct Of(FriendPointShopMst row, IAccessHelper texts) => new(
        row.FRIEND_POINT_SHOP_ID, row.FRIEND_POINT_SHOP_GROUP_ID, row.DISPORDER, row.ITEM_INFOValue(texts),
        row.CATALYSTValue(texts), row.STOCK_CNT, row.STOCK_RESET_DAYS, row.SWITCH_INDEX);

    public static ShopProduct Of(ArenaPointShopMst row, IAccessHelper texts) => new(
        row.ARENA_POINT_SHOP_ID, row.ARENA_POINT_SHOP_GROUP_ID, row.DISPORDER, row.ITEM_INFOValue(texts),
        row.CATALYSTValue(texts), row.STOCK_CNT, row.STOCK_RESET_DAYS, row.SWITCH_INDEX);

    public static ShopProduct Of(ZelShopMst row, IAccessHelper texts) => new(
        row.ZEL_SHOP_ID, row.ZEL_SHOP_GROUP_ID, row.DISPORDER, row.ITEM_INFOValue(texts),
        row.CATALYSTValue(texts), row.STOCK_CNT, row.STOCK_RESET_DAYS, row.SWITCH_INDEX);

    public static ShopProduct Of(EventShopMst row, IAccessHelper texts) => new(
        row.EVENT_SHOP_ID, row.EVENT_SHOP_GROUP_ID, row.DISPORDER, row.ITEM_INFOValue(texts),
        row.CATALYSTValue(texts), row.STOCK_CNT, row.STOCK_RESET_DAYS, row.SWITCH_INDEX);

    public static ShopProduct Of(CampaignShopMst row, IAccessHelper texts) => new(
        row.CAMPAIGN_SHOP_ID, row.CAMPAIGN_SHOP_GROUP_ID, row.DISPORDER, row.ITEM_INFOValue(texts),
        row.CATALYSTValue(texts), row.STOCK_CNT, row.STOCK_RESET_DAYS, row.SWITCH_INDEX);

    /// <summary>A pack of premium currency, sold for money.</summary>
    public static ShopProduct Of(CampaignSpShopMst row, IAccessHelper texts) => new(
        row.CAMPAIGN_SP_SHOP_ID, row.CAMPAIGN_SP_SHOP_GROUP_ID, row.DISPORDER, null, null, row.STOCK_CNT,
        row.STOCK_RESET_DAYS, row.SWITCH_INDEX);
}
