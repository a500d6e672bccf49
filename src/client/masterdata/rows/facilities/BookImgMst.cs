namespace Tessary.Master;

[Table]
public partial struct BookImgMst
{
    [Key] public int BOOK_IMG_ID;
    [Text] public uint NAME;
    [Unused] public int BG_PATTERN;
    [Row<AssetbundleMst>] public int AB_ID;
    [Code] public uint RESOURCE_INFO; // page images joined by ",", in archive AB_ID
    public uint crc32;
}
