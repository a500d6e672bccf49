namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GiftMst
{
    public int GIFT_ID;
    public uint NAME;
    public uint GIFT_INFO; // item
    public int INITIAL_DISP;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? GIFT_INFOValue(IAccessHelper helper) => helper.GetString(GIFT_INFO);
}
