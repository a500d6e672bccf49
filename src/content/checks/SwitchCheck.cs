/*
 * Reports two kinds of mistakes in the master tables, one after the other: flag cells that repeat,
 * and quests whose needed switches lead back to themselves. The second builds a lookup from each
 * switch to the quests that give it, then follows needs to givers from every quest in turn.
 */
using Tessary.Master;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds flags that are one and the same to the game, and quests that never open.</summary>
static class SwitchCheck
{
    public static IEnumerable<ContentException> Run(MasterTables master) =>
        CheckFlags(master).Concat(CheckQuests(master));

    /// <summary>
    /// Flags are compared as written text, and only among rows with the same number in the Within
    /// column if the attribute names one. The first row of a group stays unreported and is named in
    /// the mistakes of the others. In optional columns an empty cell or 0 means no flag, so those
    /// may repeat.
    /// </summary>
    static IEnumerable<ContentException> CheckFlags(MasterTables master) =>
        from schema in SheetSchema.All.Values
        from column in schema.SourceColumns
        let within = (column.Word as FlagAttribute)?.Within
        where column.Word is FlagAttribute
        from flag in master[schema.SheetName].Where(row => !column.IsOptional || row[column.Name] is not ("" or "0"))
            .GroupBy(row => (within is null ? 0 : row.Number(within), row[column.Name]))
        from row in flag.Skip(1)
        let key = schema.KeyColumns[^1].Name
        select row.Mistake($"{column.Name}: {key} {flag.First()[key]} has the same"
            + (within is null ? "" : $" in this {within}"));

    /// <summary>What a quest needs mustn't come from itself alone, however long the way round.</summary>
    static IEnumerable<ContentException> CheckQuests(MasterTables master)
    {
        var givers = master["QUEST_MST"]
            .SelectMany(static quest => Switches(quest, "SWITCH_COMP").Select(given => (given, quest)))
            .ToLookup(static pair => pair.given, static pair => pair.quest);
        return
            from quest in master["QUEST_MST"]
            where Before(quest).Contains(quest)
            select quest.Mistake("SWITCH_NEED: it waits for itself, or for a quest that waits for it");

        // Gathers all quests that come before this one. The quest isn't put in at the start, so
        // finding it there proves a circle: if A needs a switch of B and B one of A, Before(A)
        // holds B and A. Only rows new to the set are pushed, which ends the walk in a circle.
        HashSet<WrittenRow> Before(WrittenRow quest)
        {
            var all = new HashSet<WrittenRow>();
            var open = new Stack<WrittenRow>([quest]);
            while (open.TryPop(out var next))
                foreach (var earlier in NeedsOf(next, master).SelectMany(need => givers[need]))
                    if (all.Add(earlier)) open.Push(earlier);
            return all;
        }
    }

    /// <summary>
    /// A quest waits for the switches of its dungeon and area too. A dungeon or area that isn't
    /// found is dropped and adds no needs.
    /// </summary>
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
