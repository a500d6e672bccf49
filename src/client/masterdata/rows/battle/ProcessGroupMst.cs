namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ProcessGroupMst
{
    public int PROCESS_GROUP_ID;
    public uint NAME;
    public int RATE;
    public uint COND_INFO;
    public uint PROCESS_INFO;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? COND_INFOValue(IAccessHelper helper) => helper.GetString(COND_INFO);
    public readonly string? PROCESS_INFOValue(IAccessHelper helper) => helper.GetString(PROCESS_INFO);
}
