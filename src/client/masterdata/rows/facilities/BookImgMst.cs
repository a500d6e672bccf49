namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BookImgMst
{
    public int BOOK_IMG_ID;
    public uint NAME;
    public int BG_PATTERN;
    public int AB_ID;
    public uint RESOURCE_INFO; // page images joined by ",", in archive AB_ID
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? RESOURCE_INFOValue(IAccessHelper helper) => helper.GetString(RESOURCE_INFO);
}
