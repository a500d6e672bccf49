namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GachaMst
{
    public int GACHA_ID;
    public uint NAME;
    public int GACHA_TYPE;
    public int DISPORDER;
    public int BANNER_ID;
    public uint CAPTION;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? CAPTIONValue(IAccessHelper helper) => helper.GetString(CAPTION);
}
