using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// What a player does or gets once needs a switch of its own: without one, or with another's, it counts as had from the
/// start, as never done, or as done with the other.
/// </summary>
static class OnceCheck
{
    /// <summary>Where a reward is named, rows without one need no switch.</summary>
    static readonly (string Table, string Switch, string? Reward)[] tables =
    [
        ("QUEST_MST", "SWITCH_COMP", null), ("QUEST_MISSION_MST", "SWITCH_COMP", null),
        ("DUNGEON_SHOP_MST", "SWITCH_COMP", null), ("AREA_OBJECT_MST", "SWITCH_COMP", "REWARD"),
        ("AREA_TREASURE_MST", "SWITCH_COMP", null), ("TREASURE_HOUSE_REWARD_MST", "SWITCH_COMP", null),
        ("MONSTER_COLLECTOR_DETAIL_MST", "SWITCH_COMP", null), ("SPIRIT_MST", "SWITCH_COMP", null),
        ("QUIZ_MST", "SWITCH_COMP", null), ("ARK_FRAGMENT_MST", "SWITCH_COMP", null),
        ("ARK_EXPLAIN_MST", "SWITCH_ID", "EXPLAIN_OPEN_REWARD"),
        ("UNIT_DRESS_EXPLAIN_MST", "SWITCH_ID", "EXPLAIN_OPEN_REWARD"),
    ];

    public static IEnumerable<ContentException> Run(MasterTables master)
    {
        var owners = new Dictionary<string, WrittenRow>();
        foreach (var (table, column, reward) in tables)
            foreach (var row in master[table].Where(row => reward is null || row[reward].Length > 0))
                if (row[column] is "" or "0") yield return row.Mistake($"it needs a {column} of its own");
                else if (!owners.TryAdd(row[column], row))
                    yield return row.Mistake(
                        $"{column}: {Path.GetFileName(owners[row[column]].File)}({owners[row[column]].Line}) has the same");
    }
}
