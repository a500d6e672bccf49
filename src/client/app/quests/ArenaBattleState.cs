namespace Tessary;

/// <summary>How an arena battle was left, as the server is told.</summary>
enum ArenaBattleState
{
    ArenaBattleStateStartWin = 2,
    ArenaBattleStateStartLose = 3,
}
