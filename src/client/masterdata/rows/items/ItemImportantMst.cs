namespace Tessary.Master;

[Table]
public partial struct ItemImportantMst
{
    public int ITEM_IMPORTANT_ID;
    public uint NAME;
    public uint NAME_SHORT;
    public int LIST_INVISIBLE;
    public int MAX_POSSESSION;
    public int IMPORTANT_TYPE;
    public int CATEGORY;
    public int DETAIL_BUTTON_TYPE;
    public int DETAIL_SYSTEM_TYPE;
    public uint PARAM; // one number
    public uint REWARD;
    public int FONT_TYPE;
    public uint EXT_INFO; // book viewer: "background view:image:layout:colour:font:reading direction"
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int SWITCH_ID;
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
