/*
 * Banners with a name, an optional resource and a URL; GachaMst refers to them.
 */
namespace Tessary.Master;

[Table]
public partial struct BannerMst
{
    [Key] public int BANNER_ID;
    [Text] public uint NAME;
    [Row<ResourceMst>, OrNone] public int RESOURCE_ID;
    [Code] public uint URL;
    [Unused] public uint PATH_FULL;
    public uint crc32;
}
