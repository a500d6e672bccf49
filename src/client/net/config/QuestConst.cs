/*
 * Fixed numbers for quests, compiled into the code that reads them.
 */
namespace Tessary.Constants.Game;

public static class QuestConst
{
    public const int MissionNum = 3;
    public const int EventDungeonAreaID = 900;
}
