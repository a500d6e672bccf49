/*
 * Restores an interrupted quest's record and start time from the received rows.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class QuestResumeInfoResponse : RowsResponse<T_QUEST_RESUME_INFO, (QuestResumeInfo Quest, int StartTime)>
{
    public override void Receive()
    {
        foreach (var (quest, startTime) in Rows)
        {
            DataManager.Instance.QuestResumeInfo = quest;
            // A start time of 0 leaves the stored one untouched.
            if (startTime != 0) DataManager.Instance.UserQuestStartInfo.QuestStartTime = startTime;
        }
    }
}
