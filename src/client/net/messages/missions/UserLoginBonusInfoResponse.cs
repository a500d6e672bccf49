/*
 * Directs received login bonus progress to DataManager's UserLoginBonusInfoList, keyed by the
 * schedule's id.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserLoginBonusInfoResponse : MapResponse<T_USER_LOGIN_BONUS_INFO, UserLoginBonusInfo>
{
    protected override Dictionary<int, UserLoginBonusInfo> Target => DataManager.Instance.UserLoginBonusInfoList;

    protected override int Key(in UserLoginBonusInfo row) => row.LoginBonusScheduleId;
}
