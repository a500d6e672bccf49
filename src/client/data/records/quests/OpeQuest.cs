namespace Tessary.Data;

public struct OpeQuest
{
    public string QuestId;
    public string QuestCategory;
    public string DungeonCampaignScheduleInfo;
    public string ReinFriendId;
    public string DungeonId;
    public string AdditionDia;
    public string FirstClear;
}
