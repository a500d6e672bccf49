/*
 * Holds the player's quest records, the quest last chosen and the results of play.
 * InitializeQuests renews the collections and the last choice but leaves UserQuestStartInfo,
 * QuestResumeInfo and LimitedEventQuestResult as they are, so these outlive a reboot until
 * something writes them again.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>The quest last chosen, and whether from the home screen.</summary>
    public class QuestPlayParam
    {
        public bool FromHome { get; set; }
        public int QuestId { get; set; }

        /// <summary>
        /// Goes back to quest 0 and not from home, the state that a new QuestPlayParam has too.
        /// </summary>
        public void Reset() => Set(0, false);

        public void Set(int questId, bool fromHome)
        {
            QuestId = questId;
            FromHome = fromHome;
        }
    }

    public Dictionary<int, UserQuestInfo> UserQuestInfoList;
    public Dictionary<int, UserConquerQuestInfo> UserConquerQuestInfoList;
    public UserQuestStartInfo UserQuestStartInfo;
    public List<UserMonsterDictInfo> UserMonsterDictInfoList;
    public QuestPlayParam LastQuestPlayParam;
    public OpeQuest OpeQuest;
    public List<QuestResult> QuestResultList;
    /// <summary>The quest that the server holds unfinished, if any.</summary>
    public QuestResumeInfo QuestResumeInfo;
    public LimitedEventQuestResult LimitedEventQuestResult;

    void InitializeQuests()
    {
        UserQuestInfoList = [];
        UserConquerQuestInfoList = [];
        UserMonsterDictInfoList = [];
        LastQuestPlayParam = new();
        OpeQuest = default;
        QuestResultList = [];
    }
}
