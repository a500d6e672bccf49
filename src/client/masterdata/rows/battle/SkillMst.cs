namespace Tessary.Master;

[Table]
public partial struct SkillMst
{
    public int SKILL_ID;
    public uint NAME;
    public uint NAME_ML; // the second form of the name, for lists and icons
    public int SKILL_TYPE;
    public int SKILL_ROLE;
    public uint SKILL_ROLE_DETAIL; // one number
    public int ELEM;
    public int INHERIT_WEAPON_ELEM;
    public uint KILLER_INFO; // "kind:value"
    public int NEED_AP;
    public int USE_CNT;
    public int INVOKE_COST; // MP
    public int ABSOLUTE_LV;
    public uint SKILL_PARAM; // one number: how the name is announced
    public uint TARGET_INFO; // "side:type:condition:range"
    public uint SHOT_RANGE_INFO; // "access type:range", or with ":min:max:z range:warp frame" after it
    public uint SHOT_AFTER_INFO; // one number: what follows the shot
    public int COST;
    public int SERIAL_NUM;
    public int ICON_AB_ID;
    public int MAIN_STANDBY_RESOURCE_ID;
    public int MAIN_STANDBY_SUPERARMOR;
    public int MAIN_MOVIE_RESOURCE_ID;
    public int MAIN_RESOURCE_ID;
    public int MAIN_SUPERARMOR;
    public int TIMELINE_CAMERA;
    public uint BULLET_INFO; // number list of bullet ids
    public uint EFFECT_INFO; // "effect id:parameter" entries joined by ","; may be empty
    public uint SOUND_INFO; // number list of sound ids
    public int INDEX_FIXED; // not 0: timelines name bullets, effects and sounds by their place in the lists above
    public int SWITCH_INDEX;
    public uint crc32;
}
