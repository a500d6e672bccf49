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

    /// <summary>What only quests turn on must come from one that can be played before.</summary>
    static IEnumerable<ContentException> CheckQuests(MasterTables master)
    {
        var closed = master["QUEST_MST"].ToList();
        while (true)
        {
            var given = closed.SelectMany(static quest => Switches(quest, "SWITCH_COMP")).ToHashSet();
            var opened = closed.RemoveAll(quest => !NeedsOf(quest, master).Any(given.Contains));
            if (opened == 0) break;
        }
        return closed.Select(quest => quest.Mistake(
            "SWITCH_NEED: it waits for a quest that waits for it, or for itself"));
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
