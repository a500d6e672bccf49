namespace Tessary.Master;

[Table]
public partial struct BookNovelDetailMst
{
    public ulong COMPOSITE_KEY;
    public int BOOK_NOVEL_ID;
    public int PAGE_NO;
    public uint TEXT_BODY;
    public uint crc32;
}
