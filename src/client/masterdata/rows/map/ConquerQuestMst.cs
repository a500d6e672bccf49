/*
 * Conquest quest that takes place in a dungeon.
 */
namespace Tessary.Master;

[Table]
public partial struct ConquerQuestMst
{
    [Key] public int CONQUER_QUEST_ID;
    [Text] public uint NAME;
    [Text] public uint DESCRIPTION;
    [Row<DungeonMst>] public int DUNGEON_ID;
    [YesNo] public int INITIAL_OPEN;
    /// <summary>
    /// The count is the third field, not the second: 1:2:30 asks for 30.
    /// </summary>
    [Item, OrNone] public uint COST_INFO; // "cost type:payment type:count"; empty: free
    [Number] public int SORT_INDEX;
    public uint crc32;
}
