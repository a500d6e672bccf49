namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BadStatusMst
{
    public int BAD_STATUS_ID;
    public uint NAME;
    public uint EXPLAIN;
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? EXPLAINValue(IAccessHelper helper) => helper.GetString(EXPLAIN);
}
