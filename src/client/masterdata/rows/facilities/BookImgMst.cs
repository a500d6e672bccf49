namespace Tessary.Master;

[Table]
public partial struct BookImgMst
{
    public int BOOK_IMG_ID;
    public uint NAME;
    public int BG_PATTERN;
    public int AB_ID;
    public uint RESOURCE_INFO; // page images joined by ",", in archive AB_ID
    public uint crc32;
}
