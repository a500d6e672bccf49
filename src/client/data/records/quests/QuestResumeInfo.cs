namespace Tessary.Connect;

public struct QuestResumeInfo
{
    public int QuestId;
    public int QuestState;
}
