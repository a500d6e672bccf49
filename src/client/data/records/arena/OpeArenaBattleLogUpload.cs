/*
 * Carries a battle log as text with the ids of both players.
 */
namespace Tessary.Data;

public struct OpeArenaBattleLogUpload
{
    public string BattleLogId;
    public int UserId;
    public int OpponentUserId;
    public string BattleLogBin;
}
