/*
 * Groups that RedCrystalShopMst rows refer to by id.
 */
namespace Tessary.Master;

[Table]
public partial struct RedCrystalShopGroupMst
{
    [Key] public int RED_CRYSTAL_SHOP_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
