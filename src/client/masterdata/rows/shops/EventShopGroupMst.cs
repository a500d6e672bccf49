namespace Tessary.Master;

[Table]
public partial struct EventShopGroupMst
{
    public int EVENT_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
