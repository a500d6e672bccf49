/*
 * Separates quests of type Adv from those that are battles.
 */
namespace Tessary.Constants.Game;

public enum QuestType
{
    QuestTypeAdv = 1,
    QuestTypeBattle = 2,
}
