using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds switches that are one and the same to the game, and quests that never open.</summary>
static class SwitchCheck
{
    public static IEnumerable<ContentException> Run(MasterTables master) =>
        CheckPlaces(master).Concat(CheckQuests(master));

    /// <summary>The player's flags are kept by these two numbers: whoever turns one on turns on the other.</summary>
    static IEnumerable<ContentException> CheckPlaces(MasterTables master) =>
        from place in master["SWITCH_MST"].GroupBy(static row => (row["SWITCH_TYPE"], row["SWITCH_INDEX"]))
        from row in place.Skip(1)
        select row.Mistake($"switch {place.First()["SWITCH_ID"]} has the same SWITCH_TYPE and SWITCH_INDEX");

    /// <summary>What a quest needs mustn't come from itself alone, however long the way round.</summary>
    static IEnumerable<ContentException> CheckQuests(MasterTables master)
    {
        var givers = master["QUEST_MST"].SelectMany(static quest => Switches(quest, "SWITCH_COMP"), (quest, given) =>
            (quest, given)).ToLookup(static pair => pair.given, static pair => pair.quest);
        return
            from quest in master["QUEST_MST"]
            where Before(quest).Contains(quest)
            select quest.Mistake("SWITCH_NEED: it waits for itself, or for a quest that waits for it");

        HashSet<WrittenRow> Before(WrittenRow quest)
        {
            var (all, open) = (new HashSet<WrittenRow>(), new Stack<WrittenRow>([quest]));
            while (open.TryPop(out var next))
                foreach (var earlier in NeedsOf(next, master).SelectMany(need => givers[need]))
                    if (all.Add(earlier)) open.Push(earlier);
            return all;
        }
    }

    static IEnumerable<string> NeedsOf(WrittenRow quest, MasterTables master)
    {
        var dungeon = master.Find("DUNGEON_MST", quest.Number("DUNGEON_ID"));
        var area = master.Find("AREA_MST", dungeon?.Number("AREA_ID") ?? 0);
        return new[] { quest, dungeon, area }.OfType<WrittenRow>()
            .SelectMany(static row => Switches(row, "SWITCH_NEED"));
    }

    static string[] Switches(WrittenRow row, string column) =>
        row[column].Split(',', StringSplitOptions.RemoveEmptyEntries);
}
