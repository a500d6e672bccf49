namespace Tessary.Master;

[Table]
public partial struct BeastExplainMst
{
    public int BEAST_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
