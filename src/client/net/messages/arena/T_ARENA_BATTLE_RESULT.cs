/*
 * Maps the result of an arena battle. GetJson makes the row that ArenaBattleEndRequest sends, and
 * the response ties received rows to a list in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("JCP4Wf57")]
public sealed class T_ARENA_BATTLE_RESULT()
    : RecordTable<T_ARENA_BATTLE_RESULT, ArenaBattleResult>(
    Column(P_BATTLE_STATUS, (ref r) => ref r.BattleStatus),
    Column(P_REMAINING, (ref r) => ref r.Remaining),
    Column(P_REMAINING_ENEMY, (ref r) => ref r.RemainingEnemy))
{
    /// <summary>
    /// The order must match the columns: a win with three units left and no enemy is (2, 3, 0).
    /// </summary>
    public static JsonKeyValue GetJson(int battleState, int remaining, int remainingEnemy) =>
        Row(battleState, remaining, remainingEnemy);
}

public sealed class ArenaBattleResultResponse : ListResponse<T_ARENA_BATTLE_RESULT, ArenaBattleResult>
{
    protected override List<ArenaBattleResult> Target => DataManager.Instance.ArenaBattleResultList;
}
