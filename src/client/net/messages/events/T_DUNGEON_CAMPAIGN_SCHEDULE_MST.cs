/*
 * Maps dungeon campaign schedule rows to records and delivers them to DataManager. The table ties
 * each column to a record field, and the response names the shared list that receives the records.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The two cache dates are declared without a field, so the record does not carry them.
/// </summary>
[Wire("20FPgwPW")]
public sealed class T_DUNGEON_CAMPAIGN_SCHEDULE_MST()
    : RecordTable<T_DUNGEON_CAMPAIGN_SCHEDULE_MST, DungeonCampaignScheduleMst>(
    Column(P_DUNGEON_CAMPAIGN_SCHEDULE_ID, (ref r) => ref r.DungeonCampaignScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_DUNGEON_CAMPAIGN_TYPE, (ref r) => ref r.DungeonCampaignType),
    Column(P_PARAM, (ref r) => ref r.Param),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class DungeonCampaignScheduleMstResponse
    : ListResponse<T_DUNGEON_CAMPAIGN_SCHEDULE_MST, DungeonCampaignScheduleMst>
{
    protected override List<DungeonCampaignScheduleMst> Target => DataManager.Instance.DungeonCampaignScheduleMstList;
}
