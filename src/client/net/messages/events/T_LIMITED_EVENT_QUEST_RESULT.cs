/*
 * Maps limited event quest results to records and keeps one of them in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("lGqr44ek")]
public sealed class T_LIMITED_EVENT_QUEST_RESULT()
    : RecordTable<T_LIMITED_EVENT_QUEST_RESULT, LimitedEventQuestResult>(
    Column(P_ADD_EVENT_POINT, (ref r) => ref r.AddEventPoint),
    Column(P_BOOST_UNIT_DRESS_INFO, (ref r) => ref r.BoostUnitDressInfo),
    Column(P_EVENT_ID, (ref r) => ref r.EventId));

public sealed class LimitedEventQuestResultResponse
    : RowsResponse<T_LIMITED_EVENT_QUEST_RESULT, LimitedEventQuestResult>
{
    public override void Receive()
    {
        // Of several rows the last wins: rows A, B, C leave C. With no rows the pattern fails and
        // the stored result is untouched.
        if (Rows is [.., var last]) DataManager.Instance.LimitedEventQuestResult = last;
    }
}
