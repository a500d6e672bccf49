namespace Tessary.Master;

[Table]
public partial struct SkillMst
{
    [Key] public int SKILL_ID;
    [Text] public uint NAME;
    [Text] public uint NAME_ML; // the second form of the name, for lists and icons
    [Choice<SkillType>] public int SKILL_TYPE;
    [Choice<SkillRole>] public int SKILL_ROLE;
    [Number] public uint SKILL_ROLE_DETAIL;
    [Choice<ElementType>] public int ELEM;
    [YesNo] public int INHERIT_WEAPON_ELEM;
    [Numbers(2)] public uint KILLER_INFO; // "kind:value"
    [Number] public int NEED_AP;
    [Number] public int USE_CNT;
    [Number] public int INVOKE_COST; // MP
    [Number] public int ABSOLUTE_LV;
    [Number] public uint SKILL_PARAM; // how the name is announced
    [Numbers(4)] public uint TARGET_INFO; // "side:type:condition:range"
    [Numbers(2, 6)] public uint SHOT_RANGE_INFO; // "access type:range", or with ":min:max:z range:warp frame" after it
    [Number] public uint SHOT_AFTER_INFO; // what follows the shot
    [Number] public int COST;
    [Number] public int SERIAL_NUM;
    [Row<AssetbundleMst>, OrNone] public int ICON_AB_ID;
    [Row<ResourceMst>, OrNone] public int MAIN_STANDBY_RESOURCE_ID;
    [Number] public int MAIN_STANDBY_SUPERARMOR;
    [Row<ResourceMst>, OrNone] public int MAIN_MOVIE_RESOURCE_ID;
    [Row<ResourceMst>, OrNone] public int MAIN_RESOURCE_ID;
    [Number] public int MAIN_SUPERARMOR;
    [Number] public int TIMELINE_CAMERA;
    [Rows<BulletMst>(':')] public uint BULLET_INFO;
    [Rows<EffectMst>(',')] public uint EFFECT_INFO; // "effect id:parameter"
    [Rows<SoundMst>(':')] public uint SOUND_INFO;
    // not 0: timelines name bullets, effects and sounds by their place in the lists above
    [YesNo] public int INDEX_FIXED;
    [Flag, OrNone] public int SWITCH_INDEX;
    public uint crc32;
}
