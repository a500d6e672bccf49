namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct LimitedEventQuestMst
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

    public readonly string? REIN_NPC_INFOValue(IAccessHelper helper) => helper.GetString(REIN_NPC_INFO);
    public readonly string? STARTDATEValue(IAccessHelper helper) => helper.GetString(STARTDATE);
    public readonly string? ENDDATEValue(IAccessHelper helper) => helper.GetString(ENDDATE);
}
