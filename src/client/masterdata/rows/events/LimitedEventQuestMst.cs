/*
 * Joins a limited event to a quest and its points.
 */
namespace Tessary.Master;

[Table]
public partial struct LimitedEventQuestMst
{
    public ulong COMPOSITE_KEY;
    [Row<LimitedEventMst>] public int EVENT_ID;
    [Row<QuestMst>] public int QUEST_ID;
    [Number] public int REWARD_EVENT_POINT;
    [Number] public int REWARD_RANKING_POINT;
    /// <summary>
    /// NPC ids are separated by commas here, unlike the "@" entries of QuestMst.NPC_INFO.
    /// </summary>
    [Rows<NpcMst>(',')] public uint REIN_NPC_INFO;
    [Unused] public uint STARTDATE;
    [Unused] public uint ENDDATE;
    public uint crc32;
}
