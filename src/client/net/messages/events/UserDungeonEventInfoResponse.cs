/*
 * Directs the user's dungeon event rows to DataManager's list, treating an entry and a row as the
 * same when schedule ids match.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserDungeonEventInfoResponse : ListResponse<T_USER_DUNGEON_EVENT_INFO, UserDungeonEventInfo>
{
    protected override List<UserDungeonEventInfo> Target => DataManager.Instance.UserDungeonEventInfoList;

    protected override bool IsSame(in UserDungeonEventInfo entry, in UserDungeonEventInfo row) =>
        entry.DungeonEventScheduleId == row.DungeonEventScheduleId;
}
