/*
 * Maps event setting rows to records, which the response delivers to the shared list in
 * DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The start date is read through P_START_DATE, not the P_STARTDATE key that the schedule tables
/// use; the two are separate constants.
/// </summary>
[Wire("OS1WPjGY")]
public sealed class T_EVENT_SETTING_MST()
    : RecordTable<T_EVENT_SETTING_MST, EventSettingMst>(
    Column(P_EVENT_SETTING_ID, (ref r) => ref r.EventSettingId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_EVENT_TYPE, (ref r) => ref r.EventType),
    Column(P_PARAM, (ref r) => ref r.Param),
    Column(P_PRIORITY, (ref r) => ref r.Priority),
    Column(P_START_DATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class EventSettingMstResponse : ListResponse<T_EVENT_SETTING_MST, EventSettingMst>
{
    protected override List<EventSettingMst> Target => DataManager.Instance.EventSettingMstList;
}
