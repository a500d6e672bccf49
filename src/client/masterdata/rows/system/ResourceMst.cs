namespace Tessary.Master;

[Table]
public partial struct ResourceMst
{
    public int RESOURCE_ID;
    public uint NAME;
    public int ASSETBUNDLE_ID;
    public uint FILE_NAME; // asset, in archive ASSETBUNDLE_ID
    public uint crc32;
}
