namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AssetbundleMst
{
    public int ASSETBUNDLE_ID;
    public uint NAME;
    public uint FILE_NAME;
    public uint HASH_CODE;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? FILE_NAMEValue(IAccessHelper helper) => helper.GetString(FILE_NAME);
    public readonly string? HASH_CODEValue(IAccessHelper helper) => helper.GetString(HASH_CODE);
}
