namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SwitchTypeMst
{
    public int SWITCH_TYPE;
    public uint NAME;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
