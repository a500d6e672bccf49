/*
 * Short and long description of an ItemUnitSoulMst row, found by its id.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemUnitSoulExplainMst
{
    [Row<ItemUnitSoulMst>] public int ITEM_UNIT_SOUL_ID;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
