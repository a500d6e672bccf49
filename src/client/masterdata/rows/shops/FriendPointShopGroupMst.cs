/*
 * Groups that FriendPointShopMst rows refer to by id.
 */
namespace Tessary.Master;

[Table]
public partial struct FriendPointShopGroupMst
{
    [Key] public int FRIEND_POINT_SHOP_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
