/*
 * Hands event mission schedule rows to the shared list that DataManager holds.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class EventMissionScheduleMstResponse
    : ListResponse<T_EVENT_MISSION_SCHEDULE_MST, EventMissionScheduleMst>
{
    protected override List<EventMissionScheduleMst> Target => DataManager.Instance.EventMissionScheduleMstList;
}
