/*
 * Reads the quest's start time and continue count into DataManager, from where the restart and
 * give-up requests take the start time.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("Bn0OVyhZ")]
public sealed class T_USER_QUEST_START_INFO()
    : RecordTable<T_USER_QUEST_START_INFO, UserQuestStartInfo>(
    Column(P_QUEST_START_TIME, (ref r) => ref r.QuestStartTime),
    Column(P_CNT, (ref r) => ref r.ContinueCnt));

public sealed class UserQuestStartInfoResponse : RowsResponse<T_USER_QUEST_START_INFO, UserQuestStartInfo>
{
    public override void Receive()
    {
        // The last row wins; an empty table does not match and keeps the stored info.
        if (Rows is [.., var last]) DataManager.Instance.UserQuestStartInfo = last;
    }
}
