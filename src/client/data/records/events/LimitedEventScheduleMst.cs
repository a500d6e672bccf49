/*
 * Schedules a limited event with separate cache, event and publish dates, all text, so parse them
 * before comparing with a clock.
 */
namespace Tessary.Connect;

public struct LimitedEventScheduleMst
{
    public int LimitedEventScheduleId;
    public string Name;
    public int EventType;
    public int EventId;
    public string IconPath;
    public int Disporder;
    public string EndDisporder;
    public string CacheStartdate;
    public string CacheEnddate;
    public string EventStartdate;
    public string EventEnddate;
    public string PublishEnddate;
}
