/*
 * A quest belongs to a dungeon, and QUEST_PHASE_GROUP_ID leads to the QuestPhaseMst rows that hold
 * its battles and stories. Its description, missions and links to limited events are separate rows
 * that point back by QUEST_ID.
 */
namespace Tessary.Master;

[Table]
public partial struct QuestMst
{
    [Key] public int QUEST_ID;
    [Text] public uint NAME;
    [Row<DungeonMst>] public int DUNGEON_ID;
    [Choice<QuestCategory>] public int QUEST_CATEGORY;
    [Choice<QuestType>] public int QUEST_TYPE;
    [YesNo] public int DIFFICULTY;
    [Number] public int DIFFICULTY_LV;
    [Number] public int STORY_NO;
    /// <summary>
    /// Names a group, so one value can match several QuestPhaseMst rows, told apart by PHASE_NO.
    /// </summary>
    [Row<QuestPhaseMst>] public int QUEST_PHASE_GROUP_ID;
    [Number] public int DISPORDER;
    [Row<BattleBgMst>, OrNone] public int BATTLE_BG_ID;
    [Row<TerrainEffectMst>, OrNone] public int TERRAIN_EFFECT_ID;
    [YesNo] public int DISP_WAVE_EFFECT;
    [Number] public int BATTLE_TIME;
    /// <summary>
    /// Entries are joined by "@", and place 1 is the second field: in 3:120:1 the NPC id is 120.
    /// </summary>
    [Rows<NpcMst>('@', Place = 1)] public uint NPC_INFO; // "position:npc id:controllable"
    /// <summary>
    /// Entries are joined by "-": 1:500-2:600 asks for dress 500 in slot 1 and dress 600 in slot 2.
    /// </summary>
    [Rows<UnitDressMst>('-', Place = 1)] public uint REQUIRE_UNIT_DRESS_INFO; // "slot:unit dress id"
    [Unused] public int NEED_TEAM_LV;
    [YesNo] public int SUPPORT_FLAG;
    [YesNo] public int CLEAR_AFTER_DISP;
    [Number(0, 3)] public int CLEAR_RETURN_SCENE;
    [Number(0, 3)] public int FAIL_RETURN_SCENE;
    [YesNo] public int CONTINUE;
    [Items] public uint FIRST_REWARD;
    [Unused] public uint REWARD_PURITY_INFO;
    [Number] public int REWARD_EXP;
    [Number] public int REWARD_ZEL;
    [Number] public int REWARD_AP;
    [Unused] public uint REWARD_SOUL;
    [Unused] public int PARTY_UNIT_SOUL_DROP_RATE;
    [Unused] public int DROP_SOUL_RATE;
    [Unused] public uint DROP_SOUL_INFO;
    [Row<UnitDressMst>(Place = 1, Of = 2), OrNone] public uint JOIN_UNIT_DRESS_INFO; // "join type:unit dress id"
    [Rows<AdventureMst>(':')] public uint ADVENTURE_INFO;
    [Row<UnitDressMst>, OrNone] public int RELATED_DRESS;
    [Row<ResourceMst>, OrNone] public int BATTLE_SCRIPT_ID;
    [Number] public int USE_ORB_COUNT;
    [Switches] public uint SWITCH_NEED;
    [Switches] public uint SWITCH_COMP;
    [Items] public uint DROP_ITEM_INFO;
    public uint crc32;
}
