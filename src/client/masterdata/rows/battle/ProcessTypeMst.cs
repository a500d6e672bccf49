namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ProcessTypeMst
{
    public int PROCESS_TYPE;
    public uint NAME;
    public int PROCESS_PRIORITY;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
