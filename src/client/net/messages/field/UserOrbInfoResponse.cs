/*
 * Puts the received orb rows into DataManager's UserOrbInfoList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserOrbInfoResponse : ListResponse<T_USER_ORB_INFO, UserOrbInfo>
{
    protected override List<UserOrbInfo> Target => DataManager.Instance.UserOrbInfoList;
}
