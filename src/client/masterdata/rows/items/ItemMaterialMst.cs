namespace Tessary.Master;

[Table]
public partial struct ItemMaterialMst
{
    public int ITEM_MATERIAL_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int RARE;
    public int MAX_POSSESSION;
    public int MATERIAL_TYPE;
    public int CATEGORY;
    public int PARAM;
    public int SELL_TYPE;
    public int ZEL_SELL;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_ID;
    public uint crc32;
}
