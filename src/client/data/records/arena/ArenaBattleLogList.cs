/*
 * Describes a past battle from the player's side: BattleMode tells attack from defence, and the
 * Opponent fields describe the other player. Both unit line-ups are text.
 */
namespace Tessary.Data;

/// <summary>One battle of the arena history.</summary>
public struct ArenaBattleLogList
{
    public string BattleLogId;
    public int ArenaLeagueId;
    public ArenaBattleLogBattleMode BattleMode;
    public int AfterTrophy;
    public int AddTrophy;
    public string UnitInfo;
    public int OpponentUserId;
    public string OpponentUnitInfo;
    public string OpponentUserName;
    public ArenaBattleLogStatus BattleLogStatus;
    public string BattleLogUrl;
    public int WinPoint;
    public DateTime BattleTime;
}
