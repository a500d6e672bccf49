/*
 * Names a novel whose pages are the BookNovelDetailMst rows pointing here.
 */
namespace Tessary.Master;

[Table]
public partial struct BookNovelMst
{
    [Key] public int BOOK_NOVEL_ID;
    [Text] public uint NAME;
    public uint crc32;
}
