/*
 * Asset bundles by id; other tables name a bundle here and then a file inside it.
 */
namespace Tessary.Master;

[Table]
public partial struct AssetbundleMst
{
    [Key] public int ASSETBUNDLE_ID;
    [Note] public uint NAME;
    [Code] public uint FILE_NAME;
    [Unused] public uint HASH_CODE;
    public uint crc32;
}
