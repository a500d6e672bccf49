namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BannerMst
{
    public int BANNER_ID;
    public uint NAME;
    public int RESOURCE_ID;
    public uint URL;
    public uint PATH_FULL;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? URLValue(IAccessHelper helper) => helper.GetString(URL);
    public readonly string? PATH_FULLValue(IAccessHelper helper) => helper.GetString(PATH_FULL);
}
