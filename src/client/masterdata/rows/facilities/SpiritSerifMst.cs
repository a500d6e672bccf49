namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SpiritSerifMst
{
    public int SPIRIT_SERIF_ID;
    public uint NAME;
    public int SPIRIT_SERIF_TYPE;
    public uint PARAM;
    public uint SERIF;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? SERIFValue(IAccessHelper helper) => helper.GetString(SERIF);
}
