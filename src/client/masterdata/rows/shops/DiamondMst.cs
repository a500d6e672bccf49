namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct DiamondMst
{
    public int DIAMOND_ID;
    public uint NAME;
    public int PLATFORM; // 1 the iOS store, 2 the store of this client
    public uint PRODUCT_ID;
    public uint PRODUCT_SPECIFIC_ID;
    public int AMOUNT;
    public int PAY;
    public int FREE;
    public int INITIAL_DISP;
    public int EVENT_TYPE;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PRODUCT_IDValue(IAccessHelper helper) => helper.GetString(PRODUCT_ID);
    public readonly string? PRODUCT_SPECIFIC_IDValue(IAccessHelper helper) => helper.GetString(PRODUCT_SPECIFIC_ID);
}
