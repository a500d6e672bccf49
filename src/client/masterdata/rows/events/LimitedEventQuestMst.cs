namespace Tessary.Master;

[Table]
public partial struct LimitedEventQuestMst
{
    public ulong COMPOSITE_KEY;
    public int EVENT_ID;
    public int QUEST_ID;
    public int REWARD_EVENT_POINT;
    public int REWARD_RANKING_POINT;
    public uint REIN_NPC_INFO; // npc ids joined by ","
    public uint STARTDATE; // date
    public uint ENDDATE; // date
    public uint crc32;
}
