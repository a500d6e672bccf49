/*
 * Reads the id and state of a quest to resume along with its start time. One row feeds two places
 * in DataManager, hence the tuple as row type.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("4tiSYuUc")]
public sealed class T_QUEST_RESUME_INFO()
    : RecordTable<T_QUEST_RESUME_INFO, (QuestResumeInfo Quest, int StartTime)>(
    Column(P_QUEST_ID, (ref r) => ref r.Quest.QuestId),
    Column(P_QUEST_STATE, (ref r) => ref r.Quest.QuestState),
    Column(P_QUEST_START_TIME, (ref r) => ref r.StartTime));

public sealed class QuestResumeInfoResponse : RowsResponse<T_QUEST_RESUME_INFO, (QuestResumeInfo Quest, int StartTime)>
{
    public override void Receive()
    {
        foreach (var (quest, startTime) in Rows)
        {
            // Each row replaces the one before, so the last one stands.
            DataManager.Instance.QuestResumeInfo = quest;
            // Zero counts as no start time and leaves the stored one alone.
            if (startTime != 0) DataManager.Instance.UserQuestStartInfo.QuestStartTime = startTime;
        }
    }
}
