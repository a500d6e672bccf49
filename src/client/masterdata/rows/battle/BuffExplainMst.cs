namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct BuffExplainMst
{
    public int BUFF_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;

    public readonly string? EXPLAIN_SHORTValue(IAccessHelper helper) => helper.GetString(EXPLAIN_SHORT);
    public readonly string? EXPLAIN_LONGValue(IAccessHelper helper) => helper.GetString(EXPLAIN_LONG);
}
