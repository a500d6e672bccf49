/*
 * Bounds a dungeon campaign by numeric dates; Param qualifies its type as text.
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
