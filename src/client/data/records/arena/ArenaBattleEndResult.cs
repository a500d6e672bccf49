/*
 * Sets win points and arena points before and after a battle side by side, so subtracting gives
 * the change; check Available first.
 */
namespace Tessary.Connect;

public struct ArenaBattleEndResult
{
    public int LeagueUp;
    public int LeagueDown;
    public int AfterArenaLeagueId;
    public int BeforeWinPoint;
    public int AfterWinPoint;
    public int BeforeArenaPoint;
    public int AfterArenaPoint;
    public string ArenaDailybonusInfo;
    /// <summary>The server has answered.</summary>
    public bool Available;
}
