namespace Tessary.Master;

/// <summary>Quests that no list shows.</summary>
[Table]
public partial struct UQuestMst
{
    public int U_QUEST_ID;
    public uint NAME;
    public int DUNGEON_ID;
    public int DIFFICULTY;
    public int QUEST_PHASE_GROUP_ID;
    public int DISPORDER;
    public int BATTLE_BG_ID;
    public int TERRAIN_EFFECT;
    public uint NPC_INFO;
    public int NEED_TEAM_LV;
    public int CLEAR_RETURN_SCENE;
    public int CONTINUE;
    public int REWARD_ZEL;
    public int REWARD_AP;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
