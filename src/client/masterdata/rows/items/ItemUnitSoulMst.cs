namespace Tessary.Master;

[Table]
public partial struct ItemUnitSoulMst
{
    public int ITEM_UNIT_SOUL_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int MAX_POSSESSION;
    public int IMAGE_COLOR_TYPE;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_ID;
    public uint crc32;
}
