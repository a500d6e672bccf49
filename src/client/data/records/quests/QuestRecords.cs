namespace Tessary.Data;

public struct LimitedEventQuestResult
{
    public int EventId;
    public int AddEventPoint;
    public string BoostUnitDressInfo;
}

/// <summary>Something counted in a battle, from which the server tells the missions that were met.</summary>
public struct MissionSeedInfo
{
    public int id;
    public string value;
}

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

public struct UserConquerQuestInfo
{
    public string UserId;
    public int ConquerQuestId;
    public int UnitDressId;
    public int ConquerTimeId;
    public string ConquerCleartime;
}

public struct UserQuestInfo
{
    public string UserID;
    public int QuestID;
    public int FirstClearDate;
    public int FirstClearLv;
    public int ClearCnt;
    public int ClearBestTime;
    public string DropItemInfo;
}
