/*
 * Directs received mission progress rows to DataManager's UserMissionInfoList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserMissionInfoResponse : ListResponse<T_USER_MISSION_INFO, UserMissionInfo>
{
    protected override List<UserMissionInfo> Target => DataManager.Instance.UserMissionInfoList;
}
