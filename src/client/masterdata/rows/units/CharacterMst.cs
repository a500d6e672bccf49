namespace Tessary.Master;

[Table]
public partial struct CharacterMst
{
    [Key] public int CHARACTER_ID;
    [Note] public uint NAME;
    [Row<CharacterTypeMst>, OrNone] public int CHARACTER_TYPE;
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int RINDLE_AB_ID;
    [Asset(nameof(RINDLE_AB_ID), With = "_timeline")] public uint RINDLE_FILE_NAME; // figure
    [Code] public uint RINDLE_EFFECT; // effects on the figure, "slot:bone:effect id" joined by ","
    [Asset(nameof(RINDLE_AB_ID))] public uint RINDLE_UI_FILE_NAME; // menu figure
    [Row<AssetbundleMst>, OrNone] public int UNIT_SS_AB_ID;
    [Asset(nameof(UNIT_SS_AB_ID))] public uint UNIT_SS_FILE_NAME; // illustration
    [Asset(nameof(UNIT_SS_AB_ID))] public uint CUTIN_FILE_NAME; // skill cut-in
    // where the illustration stands on a screen, "x:y:z"; so are the next five
    [Position, OrNone] public uint UNIT_SS_HOME_OFFSET;
    [Position, OrNone] public uint UNIT_SS_DETAIL_OFFSET;
    [Position, OrNone] public uint UNIT_SS_PROFILE_OFFSET;
    [Position, OrNone] public uint UNIT_SS_VIEW_OFFSET;
    [Position, OrNone] public uint UNIT_SS_DICT_OFFSET;
    [Position, OrNone] public uint UNIT_SS_GET_OFFSET;
    [Number] public int IMAGE_COLOR_TYPE;
    [Numbers(4), OrNone] public uint AURA_INFO; // "switch id:trigger:base effect id:particle effect id"
    [Row<AssetbundleMst>, OrNone] public int LIST_ICON_AB_ID;
    [Row<AssetbundleMst>, OrNone] public int BTL_ICON_AB_ID;
    [Unused] public int EPISODE_IMG_AB_ID;
    public uint crc32;
}
