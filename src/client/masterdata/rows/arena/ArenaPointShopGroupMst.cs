namespace Tessary.Master;

[Table]
public partial struct ArenaPointShopGroupMst
{
    public int ARENA_POINT_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
