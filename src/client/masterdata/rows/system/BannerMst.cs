namespace Tessary.Master;

[Table]
public partial struct BannerMst
{
    public int BANNER_ID;
    public uint NAME;
    public int RESOURCE_ID;
    public uint URL;
    public uint PATH_FULL;
    public uint crc32;
}
