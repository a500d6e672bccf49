namespace Tessary.Master;

[Table]
public partial struct FriendPointShopGroupMst
{
    public int FRIEND_POINT_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
