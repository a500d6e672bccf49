/*
 * Dungeon that groups the quests pointing to it and holds its orb, daily limit, key and switch
 * settings.
 */
namespace Tessary.Master;

[Table]
public partial struct DungeonMst
{
    [Key] public int DUNGEON_ID;
    [Text] public uint NAME;
    /// <summary>
    /// None is accepted, so code that goes from a dungeon to its area has to handle a dungeon
    /// without one.
    /// </summary>
    [Row<AreaMst>, OrNone] public int AREA_ID;
    [Number] public int DISPORDER;
    [Number] public int DUNGEON_TYPE;
    [Row<BattleBgMst>, OrNone] public int BATTLE_BG_ID;
    [Unused] public int SPECIAL_TYPE;
    [Unused] public uint SPECIAL_PARAM;
    [Unused] public uint SPIRIT_INFO;
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Row<OrbMst>, OrNone] public int USE_ORB_ID;
    [Number] public int DAILY_LIMIT;
    [YesNo] public int USE_KEY;
    /// <summary>
    /// Belongs with USE_KEY and KEY_OPEN_SEC, which gives the opening time in seconds.
    /// </summary>
    [Item, OrNone] public uint KEY_INFO; // the keys that open the dungeon
    [Number] public int KEY_OPEN_SEC;
    [Unused] public int NEED_UNIT_DRESS_LV;
    [Switches] public uint SWITCH_HARDMODE; // empty: no hard mode
    [Switches] public uint SWITCH_DISP;
    [Switches] public uint SWITCH_EFFECT; // its opening has been shown
    [Switches] public uint SWITCH_NEED;
    public uint crc32;
}
