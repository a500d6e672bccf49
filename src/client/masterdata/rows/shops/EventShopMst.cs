/*
 * Offers of the event shops: each row sells one item for another and belongs to one
 * EventShopGroupMst row.
 */
namespace Tessary.Master;

[Table]
public partial struct EventShopMst
{
    [Key] public int EVENT_SHOP_ID;
    [Row<EventShopGroupMst>] public int EVENT_SHOP_GROUP_ID;
    [Item] public uint ITEM_INFO;
    [Number] public int DISPORDER;
    [Item] public uint CATALYST; // the price
    [Number] public int STOCK_CNT;
    [Number] public int STOCK_RESET_DAYS;
    [Flag(nameof(EVENT_SHOP_GROUP_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
