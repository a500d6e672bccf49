namespace Tessary.Master;

[Table]
public partial struct ZelShopGroupMst
{
    public int ZEL_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
