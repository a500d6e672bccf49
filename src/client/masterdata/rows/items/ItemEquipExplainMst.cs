namespace Tessary.Master;

[Table]
public partial struct ItemEquipExplainMst
{
    public int ITEM_EQUIP_ID;
    public uint EXPLAIN_SHORT;
    public uint EXPLAIN_LONG;
    public uint crc32;
}
