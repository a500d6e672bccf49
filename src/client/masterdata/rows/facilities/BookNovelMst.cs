namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BookNovelMst
{
    public int BOOK_NOVEL_ID;
    public uint NAME;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
