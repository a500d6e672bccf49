namespace Tessary.Master;

[Table]
public partial struct SnsMst
{
    public int SNS_ID;
    public uint NAME;
    public uint BANNER_NAME;
    public uint URL;
    public uint crc32;
}
