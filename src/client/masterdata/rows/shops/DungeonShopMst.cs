namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct DungeonShopMst
{
    public int DUNGEON_SHOP_ID;
    public uint NAME;
    public int DUNGEON_ID;
    public int DISPORDER;
    public uint PRODUCT_INFO; // item
    public int ZEL_BUY;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PRODUCT_INFOValue(IAccessHelper helper) => helper.GetString(PRODUCT_INFO);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
