/*
 * One page of a BookNovelMst book, numbered by PAGE_NO within it.
 */
namespace Tessary.Master;

[Table]
public partial struct BookNovelDetailMst
{
    public ulong COMPOSITE_KEY;
    [Row<BookNovelMst>] public int BOOK_NOVEL_ID;
    [Key] public int PAGE_NO;
    [Text] public uint TEXT_BODY;
    public uint crc32;
}
