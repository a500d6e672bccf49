namespace Tessary.Master;

[RepeatedKey]
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitVoiceMst
{
    public int UNIT_ID;
    public uint VOICE_TAG;
    public uint NAME;
    public uint PARAM;
    public int RESOURCE_ID;
    public uint crc32;

    public readonly string? VOICE_TAGValue(IAccessHelper helper) => helper.GetString(VOICE_TAG);
    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
}
