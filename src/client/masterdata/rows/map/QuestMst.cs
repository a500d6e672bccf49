namespace Tessary.Master;

[Table]
public partial struct QuestMst
{
    public int QUEST_ID;
    public uint NAME;
    public int DUNGEON_ID;
    public int QUEST_CATEGORY; // 1 story, 2 sub, 3 free, 4 unit
    public int QUEST_TYPE;
    public int DIFFICULTY;
    public int DIFFICULTY_LV;
    public int STORY_NO;
    public int QUEST_PHASE_GROUP_ID;
    public int DISPORDER;
    public int BATTLE_BG_ID;
    public int TERRAIN_EFFECT_ID;
    public int DISP_WAVE_EFFECT;
    public int BATTLE_TIME;
    public uint NPC_INFO; // "position:npc id:controllable" entries joined by "@"
    public uint REQUIRE_UNIT_DRESS_INFO; // "slot:unit dress id"
    public int NEED_TEAM_LV;
    public int SUPPORT_FLAG;
    public int CLEAR_AFTER_DISP;
    public int CLEAR_RETURN_SCENE;
    public int FAIL_RETURN_SCENE;
    public int CONTINUE;
    public uint FIRST_REWARD; // item list
    public uint REWARD_PURITY_INFO;
    public int REWARD_EXP;
    public int REWARD_ZEL;
    public int REWARD_AP;
    public uint REWARD_SOUL;
    public int PARTY_UNIT_SOUL_DROP_RATE;
    public int DROP_SOUL_RATE;
    public uint DROP_SOUL_INFO;
    public uint JOIN_UNIT_DRESS_INFO; // "join type:unit dress id"
    public uint ADVENTURE_INFO; // number list of story ids
    public int RELATED_DRESS;
    public int BATTLE_SCRIPT_ID;
    public int USE_ORB_COUNT;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint DROP_ITEM_INFO; // item list
    public uint crc32;
}
