/*
 * Directs the user's event mission rows to the list in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserEventMissionInfoResponse : ListResponse<T_USER_EVENT_MISSION_INFO, UserEventMissionInfo>
{
    protected override List<UserEventMissionInfo> Target => DataManager.Instance.UserEventMissionInfoList;
}
