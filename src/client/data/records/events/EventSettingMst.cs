/*
 * Describes an event setting with a numeric date range and a priority.
 */
namespace Tessary.Connect;

public struct EventSettingMst
{
    public int EventSettingId;
    public string Name;
    public int EventType;
    public string Param;
    public int Priority;
    public long Startdate;
    public long Enddate;
}
