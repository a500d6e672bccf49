namespace Tessary.Master;

[Table]
public partial struct DiamondMst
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
}
