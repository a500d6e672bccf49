namespace Tessary.Master;

[Table]
public partial struct ConquerQuestMst
{
    public int CONQUER_QUEST_ID;
    public uint NAME;
    public uint DESCRIPTION;
    public int DUNGEON_ID;
    public int INITIAL_OPEN;
    public uint COST_INFO; // "cost type:payment type:count"; empty: free
    public int SORT_INDEX;
    public uint crc32;
}
