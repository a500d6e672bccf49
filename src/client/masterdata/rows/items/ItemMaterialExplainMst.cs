namespace Tessary.Master;

[Table]
public partial struct ItemMaterialExplainMst
{
    public int ITEM_MATERIAL_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
