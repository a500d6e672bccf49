/*
 * Groups the records for timed events: schedules with their date ranges, and the player's progress
 * in them. A schedule and the player's record meet through an id, as DungeonEventScheduleId does
 * for dungeon events. The types hold data only, so checking dates is left to their readers.
 */
namespace Tessary.Connect;

public struct DungeonCampaignScheduleMst
{
    public int DungeonCampaignScheduleId;
    public string Name;
    public int DungeonCampaignType;
    public string Param;
    public long Startdate;
    public long Enddate;
}

/// <summary>
/// DungeonEventScheduleId names the schedule and DungeonId the dungeon it opens, so one dungeon can
/// appear under several schedules.
/// </summary>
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

public struct EventMissionScheduleMst
{
    public int EventMissionScheduleId;
    public string Name;
    public int EventMissionGroupId;
    public int Disporder;
    public long Startdate;
    public long Enddate;
}

/// <summary>
/// Param is text that goes with EventType, and Priority is a field of its own beside the dates.
/// </summary>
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

/// <summary>
/// Dates are text here, not long as in the other schedules, and come in separate cache, event and
/// publish fields.
/// </summary>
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

public struct MonsCollectorInfo
{
    public int UserId;
    public int MonsCollectorId;
    public string KnockdownInfo;
}

public struct OpeCycleEventDungeonUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleEventDungeonMarginSec;
}

/// <summary>
/// Joined to DungeonEventScheduleMst by DungeonEventScheduleId; it has its own Startdate and
/// Enddate, as text.
/// </summary>
public struct UserDungeonEventInfo
{
    public int UserId;
    public int DungeonEventScheduleId;
    public int LastAccessYmd;
    public string Startdate;
    public string Enddate;
    public int PlayCnt;
    public int ResetCnt;
    public int DungeonEventOpenFlag;
    public int DailyClearCnt;
    public string LastClearDate;
}
