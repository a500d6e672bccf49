/*
 * Social networks with a name, a banner name and a URL.
 */
namespace Tessary.Master;

[Table]
public partial struct SnsMst
{
    [Key] public int SNS_ID;
    [Text] public uint NAME;
    [Code] public uint BANNER_NAME;
    [Code] public uint URL;
    public uint crc32;
}
