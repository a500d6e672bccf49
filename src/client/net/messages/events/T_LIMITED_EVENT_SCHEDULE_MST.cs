/*
 * Maps limited event schedule rows to records, including icon names expanded to full URLs, and
 * delivers them to the shared list in DataManager.
 */
using Ovrane.Localization;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Reading prefixes the picked icon name with NoticeFrontUrl and writing strips it, so both lambdas
/// must change together. The cache dates are kept in the record here, next to separate start and
/// end dates for the event and an end date for publishing.
/// </summary>
[Wire("mca4wXxT")]
public sealed class T_LIMITED_EVENT_SCHEDULE_MST()
    : RecordTable<T_LIMITED_EVENT_SCHEDULE_MST, LimitedEventScheduleMst>(
    Column(P_LIMITED_EVENT_SCHEDULE_ID, (ref r) => ref r.LimitedEventScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_EVENT_TYPE, (ref r) => ref r.EventType),
    Column(P_EVENT_ID, (ref r) => ref r.EventId),
    Column(
        P_ICON_PATH, (ref r) => ref r.IconPath,
        name => ResourceUtil.NoticeFrontUrl + Bilingual.Pick(name),
        path => path.Replace(ResourceUtil.NoticeFrontUrl, "")),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_END_DISPORDER, (ref r) => ref r.EndDisporder),
    Column(P_CACHE_STARTDATE, (ref r) => ref r.CacheStartdate),
    Column(P_CACHE_ENDDATE, (ref r) => ref r.CacheEnddate),
    Column(P_EVENT_STARTDATE, (ref r) => ref r.EventStartdate),
    Column(P_EVENT_ENDDATE, (ref r) => ref r.EventEnddate),
    Column(P_PUBLISH_ENDDATE, (ref r) => ref r.PublishEnddate));

public sealed class LimitedEventScheduleMstResponse
    : ListResponse<T_LIMITED_EVENT_SCHEDULE_MST, LimitedEventScheduleMst>
{
    protected override List<LimitedEventScheduleMst> Target => DataManager.Instance.LimitedEventScheduleMstList;
}
