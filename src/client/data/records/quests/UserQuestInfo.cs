namespace Tessary.Data;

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
