namespace Tessary.Master;

[Table]
public partial struct ItemImportantExplainMst
{
    public int ITEM_IMPORTANT_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
