namespace Tessary.Connect;

/// <summary>The quest that the player is on, and what is asked of the server about it.</summary>
public static partial class QuestRequest
{
    public static int QuestID { get; set; }

    public static int QuestCategory { get; set; }

    /// <summary>Who supports the quest: a friend or a non-player character, or neither.</summary>
    public static int RainforceFriendID { get; private set; }

    public static int RainforceNpcID { get; private set; }

    /// <param name="isSearch">Looks the friend's record up, too.</param>
    public static void SetRainforceFriendData(int id, bool isSearch)
    {
        RainforceFriendID = id;
        RainforceNpcID = 0;
        if (isSearch) DataManager.Instance.SetRainforceFriendData(id);
    }

    public static void SetRainforceNpcData(int id, bool isSearch)
    {
        RainforceFriendID = 0;
        RainforceNpcID = id;
        if (isSearch) DataManager.Instance.SetRainforceNpcData(id);
    }

    /// <summary>The dungeon campaigns that run now.</summary>
    static string RunningCampaigns() => string.Join(UtilityConst.Connma,
        DataManager.Instance.DungeonCampaignScheduleMstList
            .Where(static campaign => UIConst.IsInsideTime(campaign.Startdate, campaign.Enddate))
            .Select(static campaign => campaign.DungeonCampaignScheduleId));

    /// <summary>Starts a quest, be it a battle or a story.</summary>
    /// <param name="usesCrystals">The player agreed to pay with them for missing souls.</param>
    [ServerAction("S_QUEST_START", "o0es9fna", "2LUvag1eINmwt0Fj", "2rs69U5zbwWB4EkV", Error = "0301")]
    public sealed class StoryStart(bool usesCrystals = false)
        : UserRequest(T_OPE_QUEST.GetJson($"{QuestID}", "", RunningCampaigns(), $"{RainforceFriendID}", usesCrystals))
    {
        public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.BattleStart, AnalyticsValue);
    }

    [ServerAction("QUEST_GIVEUP", "1HW8FJ7R", "psDKx1RJiEjq96lq", "1UoeLbd19igpJEEs")]
    public sealed class GiveUp() : UserRequest(T_OPE_QUEST.GetGiveUpJson($"{QuestID}"))
    {
        public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.BattleDefeatEnd, AnalyticsValue);
    }

    /// <summary>Goes on after a defeat.</summary>
    [ServerAction("QUEST_CONTINUE", "Ux2ehND0", "GHH69VRRrHSACBQu", "OVq7P4k3ULRoWD5l", Error = "0305")]
    public sealed class Continue() : UserRequest(T_OPE_QUEST.GetJson($"{QuestID}", $"{QuestCategory}", "", "", false));

    /// <summary>Takes up a quest that was interrupted.</summary>
    [ServerAction("S_QUEST_RESTART", "AiLH64xe", "ASiRXf3ltgkcT7LW", "tWNCGg7cDctGYugf", Error = "0303")]
    public sealed class Restart() : UserRequest(T_OPE_QUEST.GetRestartJson($"{QuestID}"));
}
