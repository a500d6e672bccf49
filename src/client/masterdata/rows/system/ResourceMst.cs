namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ResourceMst
{
    public int RESOURCE_ID;
    public uint NAME;
    public int ASSETBUNDLE_ID;
    public uint FILE_NAME; // asset, in archive ASSETBUNDLE_ID
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? FILE_NAMEValue(IAccessHelper helper) => helper.GetString(FILE_NAME);
}
