/*
 * Reports how a battle stands and what remains on each side.
 */
namespace Tessary.Data;

public struct ArenaBattleResult
{
    public int BattleStatus;
    public int Remaining;
    public int RemainingEnemy;
}
