namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct VibrationMst
{
    public int VIBRATION_ID;
    public uint NAME;
    public uint PARAM; // "type:width in 1/1000:time:speed in 1/1000"
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
}
