/*
 * Puts a mission group on show between two dates, linked by EventMissionGroupId.
 */
namespace Tessary.Connect;

public struct EventMissionScheduleMst
{
    public int EventMissionScheduleId;
    public string Name;
    public int EventMissionGroupId;
    public int Disporder;
    public long Startdate;
    public long Enddate;
}
