namespace Tessary.Master;

[Table]
public partial struct DungeonShopMst
{
    public int DUNGEON_SHOP_ID;
    public uint NAME;
    public int DUNGEON_ID;
    public int DISPORDER;
    public uint PRODUCT_INFO; // item
    public int ZEL_BUY;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
