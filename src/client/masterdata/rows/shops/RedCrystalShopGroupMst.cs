namespace Tessary.Master;

[Table]
public partial struct RedCrystalShopGroupMst
{
    public int RED_CRYSTAL_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
