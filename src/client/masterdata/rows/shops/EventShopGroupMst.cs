/*
 * Groups that EventShopMst rows refer to by id.
 */
namespace Tessary.Master;

[Table]
public partial struct EventShopGroupMst
{
    [Key] public int EVENT_SHOP_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
