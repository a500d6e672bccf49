namespace Tessary.Master;

[Table]
public partial struct AssetbundleMst
{
    public int ASSETBUNDLE_ID;
    public uint NAME;
    public uint FILE_NAME;
    public uint HASH_CODE;
    public uint crc32;
}
