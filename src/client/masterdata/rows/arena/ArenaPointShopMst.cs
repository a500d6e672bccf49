/*
 * Offers an item for another in an arena point shop, with a stock and the days until it resets.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaPointShopMst
{
    [Key] public int ARENA_POINT_SHOP_ID;
    [Row<ArenaPointShopGroupMst>] public int ARENA_POINT_SHOP_GROUP_ID;
    [Item] public uint ITEM_INFO;
    [Number] public int DISPORDER;
    [Item] public uint CATALYST; // the price
    [Number] public int STOCK_CNT;
    [Number] public int STOCK_RESET_DAYS;
    /// <summary>
    /// Goes with ARENA_POINT_SHOP_GROUP_ID, so the index is not enough without the group.
    /// </summary>
    [Flag(nameof(ARENA_POINT_SHOP_GROUP_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
