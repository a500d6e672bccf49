namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SnsMst
{
    public int SNS_ID;
    public uint NAME;
    public uint BANNER_NAME;
    public uint URL;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? BANNER_NAMEValue(IAccessHelper helper) => helper.GetString(BANNER_NAME);
    public readonly string? URLValue(IAccessHelper helper) => helper.GetString(URL);
}
