/*
 * Offers of the red crystal shops, with the same columns as EventShopMst apart from the names of
 * the two ids.
 */
namespace Tessary.Master;

[Table]
public partial struct RedCrystalShopMst
{
    [Key] public int RED_CRYSTAL_SHOP_ID;
    [Row<RedCrystalShopGroupMst>] public int RED_CRYSTAL_SHOP_GROUP_ID;
    [Item] public uint ITEM_INFO;
    [Number] public int DISPORDER;
    [Item] public uint CATALYST; // the price
    [Number] public int STOCK_CNT;
    [Number] public int STOCK_RESET_DAYS;
    /// <summary>
    /// Belongs to the group id that the attribute names, so the two are read together.
    /// </summary>
    [Flag(nameof(RED_CRYSTAL_SHOP_GROUP_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
