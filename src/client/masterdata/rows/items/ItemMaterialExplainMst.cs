/*
 * Short and long description of an ItemMaterialMst row, found by its id.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemMaterialExplainMst
{
    [Row<ItemMaterialMst>] public int ITEM_MATERIAL_ID;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
