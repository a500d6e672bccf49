/*
 * Groups leagues by hundreds; within a metal, numbers rise as the tier digit falls, so Bronze1
 * (102) follows Bronze3 (100).
 */
namespace Tessary.Constants.Game;

public enum ArenaLeagueID
{
    Blank = 0,
    Bronze3 = 100,
    Bronze2 = 101,
    Bronze1 = 102,
    Silver3 = 200,
    Silver2 = 201,
    Silver1 = 202,
}
