/*
 * Supplies DataManager's limited event schedule list as the target for incoming rows.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class LimitedEventScheduleMstResponse
    : ListResponse<T_LIMITED_EVENT_SCHEDULE_MST, LimitedEventScheduleMst>
{
    protected override List<LimitedEventScheduleMst> Target => DataManager.Instance.LimitedEventScheduleMstList;
}
