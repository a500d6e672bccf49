/*
 * Shop offers tied to a dungeon: one item with its ZEL_BUY amount, governed by two switch
 * conditions.
 */
namespace Tessary.Master;

[Table]
public partial struct DungeonShopMst
{
    [Key] public int DUNGEON_SHOP_ID;
    [Note] public uint NAME;
    [Row<DungeonMst>] public int DUNGEON_ID;
    [Number] public int DISPORDER;
    [Item] public uint PRODUCT_INFO;
    [Number] public int ZEL_BUY;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
