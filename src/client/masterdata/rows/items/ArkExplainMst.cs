namespace Tessary.Master;

[Table]
public partial struct ArkExplainMst
{
    public ulong COMPOSITE_KEY;
    public int ARK_ID;
    public int DISPORDER;
    public uint CAPTION;
    public uint EXPLAIN;
    public int EXPLAIN_OPEN_TYPE;
    public int EXPLAIN_OPEN_PARAM;
    public uint EXPLAIN_OPEN_REWARD; // item
    public int SWITCH_ID;
    public uint crc32;
}
