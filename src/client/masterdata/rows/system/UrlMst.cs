/*
 * URLs by text key, with a separate column for iOS.
 */
namespace Tessary.Master;

[Table]
public partial struct UrlMst
{
    [Key] public uint URL_KEY;
    [Text] public uint NAME;
    [Code] public uint URL_IOS;
    [Code] public uint URL_AND;
    public uint crc32;
}
