/*
 * Maps the user's orb rows, with the count and use date of each orb, to records for the shared
 * list in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("WYMNvQp3")]
public sealed class T_USER_ORB_INFO() : RecordTable<T_USER_ORB_INFO, UserOrbInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_ORB_ID, (ref r) => ref r.OrbId),
    Column(P_ORB_CNT, (ref r) => ref r.OrbCnt),
    Column(P_ORB_USE_DATE, (ref r) => ref r.OrbUseDate));

public sealed class UserOrbInfoResponse : ListResponse<T_USER_ORB_INFO, UserOrbInfo>
{
    protected override List<UserOrbInfo> Target => DataManager.Instance.UserOrbInfoList;
}
