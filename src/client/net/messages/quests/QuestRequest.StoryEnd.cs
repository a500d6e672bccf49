/*
 * Reports a cleared quest with its mission seeds, then tells the analytics of the battle's end and
 * of progress in the story. The body is built in the constructor, so QuestID and the battle record
 * must be complete before that.
 */
namespace Tessary.Connect;

public static partial class QuestRequest
{
    /// <summary>Reports a quest that was cleared.</summary>
    [ServerAction("S_QUEST_END", "mV7T8Et5", "egkQaPygcE1lpC4s", "3cVIza0gccWoRQX5", Error = "0302")]
    public sealed class StoryEnd()
        : UserRequest(T_QUEST_RESULT.GetJson(QuestID, true),
        T_MISSION_SEED.GetJson(DataManager.Instance.BattleDataInfo.CollectMissionSeedArray()))
    {
        public override void OnKpiEvent()
        {
            Analytics.AnalyticsTrak(AdSdk.TrackList.BattleEnd, AnalyticsValue);
            if (QuestCategory != (int)Constants.Game.QuestCategory.QuestCategoryStory) return;
            var latest = Analytics.LatestQuestId;
            // A latest id of 0 has the master searched; otherwise this quest counts, and is
            // reported only if its id is higher.
            var reached = latest == 0 ? LastClearedStory() : QuestID;
            if (reached > latest) Analytics.AnalyticsUserProfile(AdSdk.UserProfileList.WorldmapClearStory, reached);
        }

        /// <summary>The last of the story quests cleared in a row; 0 for none.</summary>
        static int LastClearedStory()
        {
            var cleared = 0;
            foreach (var quest in MasterUtil.GetQuestMstList())
            {
                if (quest.QUEST_CATEGORY != (int)Constants.Game.QuestCategory.QuestCategoryStory) continue;
                // With 1 and 2 cleared, 3 open and 4 cleared, the result is 2. Open quests ahead
                // of the first cleared one are skipped.
                if (DataManager.Instance.IsSwitch(quest.SWITCH_COMPValue(), true)) cleared = quest.QUEST_ID;
                else if (cleared != 0) break;
            }
            return cleared;
        }
    }
}
