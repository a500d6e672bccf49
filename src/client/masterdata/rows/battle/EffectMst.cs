namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct EffectMst
{
    public int EFFECT_ID;
    public uint NAME;
    public int EFFECT_TYPE;
    public int RESOURCE_ID;
    public uint PARAM;
    public int SCALE; // percent
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
}
