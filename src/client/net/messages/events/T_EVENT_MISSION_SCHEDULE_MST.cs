/*
 * Maps event mission schedule rows to records and delivers them to DataManager. The table
 * describes the columns, while the response names the shared list to fill.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The cache dates have no field here, so code reading the record sees only Startdate and Enddate.
/// </summary>
[Wire("B6RgCjvm")]
public sealed class T_EVENT_MISSION_SCHEDULE_MST()
    : RecordTable<T_EVENT_MISSION_SCHEDULE_MST, EventMissionScheduleMst>(
    Column(P_EVENT_MISSION_SCHEDULE_ID, (ref r) => ref r.EventMissionScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_EVENT_MISSION_GROUP_ID, (ref r) => ref r.EventMissionGroupId),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class EventMissionScheduleMstResponse
    : ListResponse<T_EVENT_MISSION_SCHEDULE_MST, EventMissionScheduleMst>
{
    protected override List<EventMissionScheduleMst> Target => DataManager.Instance.EventMissionScheduleMstList;
}
