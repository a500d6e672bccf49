namespace Tessary.Master;

[Table]
public partial struct CharacterMst
{
    public int CHARACTER_ID;
    public uint NAME;
    public int CHARACTER_TYPE;
    public int SERIAL_NUM;
    public int RINDLE_AB_ID;
    public uint RINDLE_FILE_NAME; // figure, in archive RINDLE_AB_ID
    public uint RINDLE_EFFECT; // effects on the figure, "slot:bone:effect id" joined by ","
    public uint RINDLE_UI_FILE_NAME; // menu figure, in archive RINDLE_AB_ID
    public int UNIT_SS_AB_ID;
    public uint UNIT_SS_FILE_NAME; // illustration, in archive UNIT_SS_AB_ID
    public uint CUTIN_FILE_NAME; // skill cut-in, in archive UNIT_SS_AB_ID
    public uint UNIT_SS_HOME_OFFSET; // where the illustration stands on a screen, "x:y:z"; so are the next five
    public uint UNIT_SS_DETAIL_OFFSET;
    public uint UNIT_SS_PROFILE_OFFSET;
    public uint UNIT_SS_VIEW_OFFSET;
    public uint UNIT_SS_DICT_OFFSET;
    public uint UNIT_SS_GET_OFFSET;
    public int IMAGE_COLOR_TYPE;
    public uint AURA_INFO; // "switch id:trigger:base effect id:particle effect id"
    public int LIST_ICON_AB_ID;
    public int BTL_ICON_AB_ID;
    public int EPISODE_IMG_AB_ID;
    public uint crc32;
}
