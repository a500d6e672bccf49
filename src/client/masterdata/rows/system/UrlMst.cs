namespace Tessary.Master;

[Table]
public partial struct UrlMst
{
    public uint URL_KEY;
    public uint NAME;
    public uint URL_IOS;
    public uint URL_AND;
    public uint crc32;
}
