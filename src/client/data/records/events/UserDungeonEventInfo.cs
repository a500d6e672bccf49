/*
 * Tracks one player's plays, resets and daily clears of a scheduled dungeon event, joined by
 * DungeonEventScheduleId.
 */
namespace Tessary.Connect;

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
