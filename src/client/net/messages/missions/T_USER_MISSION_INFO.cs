/*
 * Maps the player's mission progress, a user id and the clear info, to UserMissionInfo, and points
 * the response at DataManager's list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("X136TfFr")]
public sealed class T_USER_MISSION_INFO()
    : RecordTable<T_USER_MISSION_INFO, UserMissionInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_CLEAR_INFO, (ref r) => ref r.ClearInfo));

public sealed class UserMissionInfoResponse : ListResponse<T_USER_MISSION_INFO, UserMissionInfo>
{
    protected override List<UserMissionInfo> Target => DataManager.Instance.UserMissionInfoList;
}
