/*
 * Short and long description of an ItemImportantMst row, found by its id.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemImportantExplainMst
{
    [Row<ItemImportantMst>] public int ITEM_IMPORTANT_ID;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
