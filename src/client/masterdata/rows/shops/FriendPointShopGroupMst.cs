namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct FriendPointShopGroupMst
{
    public int FRIEND_POINT_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
