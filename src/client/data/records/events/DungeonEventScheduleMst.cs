/*
 * Opens a dungeon between two dates and on chosen weekdays: in DayOfTheWeekInfo, 1000001 has the
 * digits for Sunday and Saturday set.
 */
namespace Tessary.Connect;

public struct DungeonEventScheduleMst
{
    public int DungeonEventScheduleId;
    public string Name;
    public int DungeonEventType;
    public int DungeonId;
    public string IconPath;
    public int Disporder;
    public long Startdate;
    public long Enddate;
    /// <summary>Seven 0 or 1 digits from Sunday on.</summary>
    public string DayOfTheWeekInfo;
    public int SpecialBgm;
}
