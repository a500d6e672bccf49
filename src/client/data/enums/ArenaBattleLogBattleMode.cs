/*
 * Tells which side of an arena battle an ArenaBattleLogList entry records.
 */
namespace Tessary.Data;

public enum ArenaBattleLogBattleMode
{
    Attack = 1,
    Defense = 2,
}
