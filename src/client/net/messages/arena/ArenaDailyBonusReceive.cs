/*
 * Claims an arena daily bonus by sending its id as a T_OPE_ARENA_DAILY_BONUS_RECEIVE row.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class ArenaDailyBonusReceive(int bonusId)
    : UserRequest(AT_ARENA_DAILY_BONUS_RECEIVE, ATK_ARENA_DAILY_BONUS_RECEIVE, URL_ARENA_DAILY_BONUS_RECEIVE)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_ARENA_DAILY_BONUS_RECEIVE.ClassName(), T_OPE_ARENA_DAILY_BONUS_RECEIVE.GetJson(bonusId));
}
