namespace Tessary.Master;

[Table]
public partial struct ItemUnitSoulExplainMst
{
    public int ITEM_UNIT_SOUL_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
