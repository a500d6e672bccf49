/*
 * Replaces DataManager's quest start info with the last row received, if there is one.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserQuestStartInfoResponse : RowsResponse<T_USER_QUEST_START_INFO, UserQuestStartInfo>
{
    public override void Receive()
    {
        if (Rows is [.., var last]) DataManager.Instance.UserQuestStartInfo = last;
    }
}
