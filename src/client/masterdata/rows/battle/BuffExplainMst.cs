namespace Tessary.Master;

[Table]
public partial struct BuffExplainMst
{
    public int BUFF_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
