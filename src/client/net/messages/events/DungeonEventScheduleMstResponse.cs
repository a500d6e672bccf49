/*
 * Points the list response for dungeon event schedules at the shared list in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class DungeonEventScheduleMstResponse
    : ListResponse<T_DUNGEON_EVENT_SCHEDULE_MST, DungeonEventScheduleMst>
{
    protected override List<DungeonEventScheduleMst> Target => DataManager.Instance.DungeonEventScheduleMstList;
}
