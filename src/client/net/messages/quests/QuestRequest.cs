using static Tessary.ActionkeyConst;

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
        (RainforceFriendID, RainforceNpcID) = (id, 0);
        if (isSearch) DataManager.Instance.SetRainforceFriendData(id);
    }

    public static void SetRainforceNpcData(int id, bool isSearch)
    {
        (RainforceFriendID, RainforceNpcID) = (0, id);
        if (isSearch) DataManager.Instance.SetRainforceNpcData(id);
    }

    /// <summary>The dungeon campaigns that run now.</summary>
    static string RunningCampaigns() => string.Join(UtilityConst.Connma,
        DataManager.Instance.DungeonCampaignScheduleMstList
            .Where(static campaign => UIConst.IsInsideTime(campaign.Startdate, campaign.Enddate))
            .Select(static campaign => campaign.DungeonCampaignScheduleId));

    /// <summary>Starts a quest, be it a battle or a story.</summary>
    /// <param name="usesCrystals">The player agreed to pay with them for missing souls.</param>
    public sealed class StoryStart(bool usesCrystals = false)
        : UserRequest(AT_S_QUEST_START, ATK_S_QUEST_START, URL_S_QUEST_START,
            T_OPE_QUEST.GetJson($"{QuestID}", "", RunningCampaigns(), $"{RainforceFriendID}", usesCrystals))
    {
        public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.BattleStart, AnalyticsValue);
    }

    public sealed class GiveUp()
        : UserRequest(AT_QUEST_GIVEUP, ATK_QUEST_GIVEUP, URL_QUEST_GIVEUP, T_OPE_QUEST.GetGiveUpJson($"{QuestID}"))
    {
        public override void OnKpiEvent() => Analytics.AnalyticsTrak(AdSdk.TrackList.BattleDefeatEnd, AnalyticsValue);
    }

    /// <summary>Goes on after a defeat.</summary>
    public sealed class Continue()
        : UserRequest(AT_QUEST_CONTINUE, ATK_QUEST_CONTINUE, URL_QUEST_CONTINUE,
            T_OPE_QUEST.GetJson($"{QuestID}", $"{QuestCategory}", "", "", false));

    /// <summary>Takes up a quest that was interrupted.</summary>
    public sealed class Restart()
        : UserRequest(AT_S_QUEST_RESTART, ATK_S_QUEST_RESTART, URL_S_QUEST_RESTART,
            T_OPE_QUEST.GetRestartJson($"{QuestID}"));
}
