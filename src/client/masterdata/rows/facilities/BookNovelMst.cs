namespace Tessary.Master;

[Table]
public partial struct BookNovelMst
{
    public int BOOK_NOVEL_ID;
    public uint NAME;
    public uint crc32;
}
