/*
 * Names the list in DataManager that the received dungeon campaign schedules belong to.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class DungeonCampaignScheduleMstResponse
    : ListResponse<T_DUNGEON_CAMPAIGN_SCHEDULE_MST, DungeonCampaignScheduleMst>
{
    protected override List<DungeonCampaignScheduleMst> Target => DataManager.Instance.DungeonCampaignScheduleMstList;
}
