namespace Tessary.Master;

[Table]
public partial struct GiftMst
{
    public int GIFT_ID;
    public uint NAME;
    public uint GIFT_INFO; // item
    public int INITIAL_DISP;
    public uint crc32;
}
