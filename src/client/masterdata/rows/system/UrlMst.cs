namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UrlMst
{
    public uint URL_KEY;
    public uint NAME;
    public uint URL_IOS;
    public uint URL_AND;
    public uint crc32;

    public readonly string? URL_KEYValue(IAccessHelper helper) => helper.GetString(URL_KEY);
    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? URL_IOSValue(IAccessHelper helper) => helper.GetString(URL_IOS);
    public readonly string? URL_ANDValue(IAccessHelper helper) => helper.GetString(URL_AND);
}
