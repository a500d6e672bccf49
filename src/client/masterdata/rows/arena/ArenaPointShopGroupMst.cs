/*
 * Gives the offers of ArenaPointShopMst a group to belong to.
 */
namespace Tessary.Master;

[Table]
public partial struct ArenaPointShopGroupMst
{
    [Key] public int ARENA_POINT_SHOP_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
