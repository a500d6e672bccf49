namespace Tessary.Master;

[Table]
public partial struct DungeonMst
{
    public int DUNGEON_ID;
    public uint NAME;
    public int AREA_ID;
    public int DISPORDER;
    public int DUNGEON_TYPE;
    public int BATTLE_BG_ID;
    public int SPECIAL_TYPE;
    public uint SPECIAL_PARAM;
    public uint SPIRIT_INFO;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int USE_ORB_ID;
    public int DAILY_LIMIT;
    public int USE_KEY;
    public uint KEY_INFO; // item: the keys that open the dungeon
    public int KEY_OPEN_SEC;
    public int NEED_UNIT_DRESS_LV;
    public uint SWITCH_HARDMODE; // switch list; empty: no hard mode
    public uint SWITCH_DISP; // switch list
    public uint SWITCH_EFFECT; // switch list: its opening has been shown
    public uint SWITCH_NEED; // switch list
    public uint crc32;
}
