/*
 * Sorts quests into four categories from 1; a default 0 is none.
 */
namespace Tessary.Constants.Game;

public enum QuestCategory
{
    QuestCategoryStory = 1,
    QuestCategorySub = 2,
    QuestCategoryFree = 3,
    QuestCategoryUnit = 4,
}
