/*
 * Checks that battle quests, apart from the sub category and the initial quest, have missions 1 to
 * 3. Mission numbers are grouped by quest first, then each quest is held against its group.
 */
using Tessary.Constants.Game;
using Vantrel.Content.Sheets;
using static Tessary.DefineMstConst;

namespace Vantrel.Content.Checks;

/// <summary>The dialog of a battle quest has room for three missions: those that lack one show an empty line.</summary>
static class MissionCheck
{
    const int Missions = 3;

    public static IEnumerable<ContentException> Run(MasterTables master)
    {
        var numbers = master["QUEST_MISSION_MST"]
            .ToLookup(static mission => mission.Number("QUEST_ID"), static mission => mission.Number("MISSION_NO"));
        var lesson = master.Define(DEFINE_INITIAL_QUEST_ID);
        // Only the lowest missing number is reported: missions 1 and 3 give 2. A quest without
        // missions has an empty group, which gives 1.
        return
            from quest in master["QUEST_MST"]
            where quest.Number("QUEST_TYPE") == (int)QuestType.QuestTypeBattle
                && quest.Number("QUEST_CATEGORY") != (int)QuestCategory.QuestCategorySub
                && quest.Number("QUEST_ID") != lesson
            from number in Enumerable.Range(1, Missions).Except(numbers[quest.Number("QUEST_ID")]).Take(1)
            select quest.Mistake($"QUEST_MISSION_MST has no mission {number} for it; quests of category"
                + $" {(int)QuestCategory.QuestCategorySub} have none");
    }
}
