/*
 * Maps the user's event mission rows, a user id with clear info, to records that the response
 * delivers to the shared list in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("1d5cohfL")]
public sealed class T_USER_EVENT_MISSION_INFO()
    : RecordTable<T_USER_EVENT_MISSION_INFO, UserEventMissionInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_CLEAR_INFO, (ref r) => ref r.ClearInfo));

public sealed class UserEventMissionInfoResponse : ListResponse<T_USER_EVENT_MISSION_INFO, UserEventMissionInfo>
{
    protected override List<UserEventMissionInfo> Target => DataManager.Instance.UserEventMissionInfoList;
}
