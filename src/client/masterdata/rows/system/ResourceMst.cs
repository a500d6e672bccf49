/*
 * Resolves a resource id to a file in an asset bundle, for banners, sounds and others.
 */
namespace Tessary.Master;

[Table]
public partial struct ResourceMst
{
    [Key] public int RESOURCE_ID;
    [Note] public uint NAME;
    [Row<AssetbundleMst>] public int ASSETBUNDLE_ID;
    [Asset(nameof(ASSETBUNDLE_ID))] public uint FILE_NAME;
    public uint crc32;
}
