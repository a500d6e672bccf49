/*
 * Defines the row with the id of a claimed daily bonus. It serves both ways: the request sends it
 * through GetJson, and the response ties the answered rows to a list in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("DhlyWrz7")]
public sealed class T_OPE_ARENA_DAILY_BONUS_RECEIVE()
    : RecordTable<T_OPE_ARENA_DAILY_BONUS_RECEIVE, OpeArenaDailyBonusReceive>(
    Column(P_ARENA_DAILY_BONUS_ID, (ref r) => ref r.ArenaDailyBonusId))
{
    /// <summary>
    /// One value for the one column; a new column needs a new argument here.
    /// </summary>
    public static JsonKeyValue GetJson(int bonusId) => Row(bonusId);
}

public sealed class OpeArenaDailyBonusReceiveResponse
    : ListResponse<T_OPE_ARENA_DAILY_BONUS_RECEIVE, OpeArenaDailyBonusReceive>
{
    protected override List<OpeArenaDailyBonusReceive> Target => DataManager.Instance.OpeArenaDailyBonusReceiveList;
}

[ServerAction("ARENA_DAILY_BONUS_RECEIVE", "Kfw5Ci63", "Qb6AIZPif2keRZhq", "0NQo7dTf8OirPaj3", Error = "0607")]
public sealed class ArenaDailyBonusReceive(int bonusId) : UserRequest(T_OPE_ARENA_DAILY_BONUS_RECEIVE.GetJson(bonusId));
