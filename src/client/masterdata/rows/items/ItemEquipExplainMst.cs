/*
 * Short and long description of an ItemEquipMst row, found by its id.
 */
namespace Tessary.Master;

[Table]
public partial struct ItemEquipExplainMst
{
    [Row<ItemEquipMst>] public int ITEM_EQUIP_ID;
    [Text] public uint EXPLAIN_SHORT;
    [Text] public uint EXPLAIN_LONG;
    public uint crc32;
}
