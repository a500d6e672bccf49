namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BookNovelDetailMst
{
    public ulong COMPOSITE_KEY;
    public int BOOK_NOVEL_ID;
    public int PAGE_NO;
    public uint TEXT_BODY;
    public uint crc32;

    public readonly string? TEXT_BODYValue(IAccessHelper helper) => helper.GetString(TEXT_BODY);
}
