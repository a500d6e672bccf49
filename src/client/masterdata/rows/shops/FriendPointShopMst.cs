/*
 * Offers of the friend point shops; the price is an item cell like any other, so the currency
 * comes from the data.
 */
namespace Tessary.Master;

[Table]
public partial struct FriendPointShopMst
{
    [Key] public int FRIEND_POINT_SHOP_ID;
    [Row<FriendPointShopGroupMst>] public int FRIEND_POINT_SHOP_GROUP_ID;
    [Item] public uint ITEM_INFO;
    [Number] public int DISPORDER;
    [Item] public uint CATALYST; // the price
    [Number] public int STOCK_CNT;
    [Number] public int STOCK_RESET_DAYS;
    [Flag(nameof(FRIEND_POINT_SHOP_GROUP_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
