namespace Tessary;

/// <summary>A whole quest, with its stories and its script, without the way to it. The server plays along.</summary>
public static class TrialQuest
{
    public static IEnumerator Run(int questId)
    {
        QuestRequest.QuestID = questId;
        QuestRequest.QuestCategory = MasterUtil.GetQuestMst(questId).QUEST_CATEGORY;
        QuestRequest.SetRainforceFriendData(0, false);
        var start = ServerCall.Send(new QuestRequest.StoryStart());
        yield return start;
        if (!start.Succeeded) yield break;
        QuestPhaseDirector.SetupAndStartQuest(questId, forResume: false);
        while (QuestPhaseDirector.InstanceOrNull != null) yield return null;
    }
}
