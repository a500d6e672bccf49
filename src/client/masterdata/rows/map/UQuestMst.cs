/*
 * Quest table apart from QuestMst, with ids of its own in U_QUEST_ID. Many columns share their
 * names with QuestMst, but here they are marked Unused and declare no links to other tables.
 */
namespace Tessary.Master;

/// <summary>Quests that no list shows.</summary>
[Table]
public partial struct UQuestMst
{
    [Key] public int U_QUEST_ID;
    [Note] public uint NAME;
    [Unused] public int DUNGEON_ID;
    [Unused] public int DIFFICULTY;
    [Unused] public int QUEST_PHASE_GROUP_ID;
    [Unused] public int DISPORDER;
    [Unused] public int BATTLE_BG_ID;
    [Unused] public int TERRAIN_EFFECT;
    [Unused] public uint NPC_INFO;
    [Unused] public int NEED_TEAM_LV;
    [Unused] public int CLEAR_RETURN_SCENE;
    [Unused] public int CONTINUE;
    [Unused] public int REWARD_ZEL;
    [Unused] public int REWARD_AP;
    [Unused] public uint SWITCH_NEED;
    [Unused] public uint SWITCH_COMP;
    public uint crc32;
}
