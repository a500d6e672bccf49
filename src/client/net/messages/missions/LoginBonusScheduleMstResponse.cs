/*
 * Directs received login bonus schedule rows to DataManager's LoginBonusScheduleMstList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class LoginBonusScheduleMstResponse : ListResponse<T_LOGIN_BONUS_SCHEDULE_MST, LoginBonusScheduleMst>
{
    protected override List<LoginBonusScheduleMst> Target => DataManager.Instance.LoginBonusScheduleMstList;
}
