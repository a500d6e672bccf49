/*
 * Keeps just the last quest result row in DataManager; an empty reply leaves the earlier result.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class LimitedEventQuestResultResponse
    : RowsResponse<T_LIMITED_EVENT_QUEST_RESULT, LimitedEventQuestResult>
{
    public override void Receive()
    {
        if (Rows is [.., var last]) DataManager.Instance.LimitedEventQuestResult = last;
    }
}
