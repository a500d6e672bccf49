/*
 * Reports rows that lack a counterpart in another table. Run joins two checks: one follows the
 * fixed list of tables and partners, the other compares the quests of event dungeons with those
 * that are counted for events. Both read through MasterTables and change nothing.
 */
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Finds things that lack a part which stands in a table of its own: an outfit without levels, say.</summary>
static class PartnerCheck
{
    /// <summary>
    /// A partner's own key must begin with the id of the table it belongs to, since Has searches by
    /// the first key column.
    /// </summary>
    static readonly (string Table, string[] Partners)[] tables =
    [
        ("UNIT_DRESS_MST", ["UNIT_DRESS_LIMITBREAK_MST", "UNIT_DRESS_AWAKE_MST", "UNIT_DRESS_PROFILE_MST"]),
        ("ARK_MST", ["ARK_LV_MST", "ARK_PURITY_MST"]), ("BULLET_MST", ["BULLET_LV_INFO_MST"]),
        ("SOUL_SPOT_MST", ["SOUL_SPOT_LV_MST"]), ("GOLD_MINE_MST", ["GOLD_MINE_LV_MST"]),
        ("ITEM_EQUIP_MST", ["ITEM_EQUIP_EXPLAIN_MST"]), ("ITEM_MATERIAL_MST", ["ITEM_MATERIAL_EXPLAIN_MST"]),
        ("ITEM_IMPORTANT_MST", ["ITEM_IMPORTANT_EXPLAIN_MST"]),
        ("ITEM_UNIT_SOUL_MST", ["ITEM_UNIT_SOUL_EXPLAIN_MST"]), ("BEAST_MST", ["BEAST_EXPLAIN_MST"]),
    ];

    public static IEnumerable<ContentException> Run(MasterTables master) =>
        CheckTables(master).Concat(CheckEventQuests(master));

    /// <summary>Whatever is played in an event's dungeon counts towards its points, if only 0.</summary>
    static IEnumerable<ContentException> CheckEventQuests(MasterTables master)
    {
        // Both sets hold the cells as text, so the ids must be written alike in the tables to
        // match.
        var counted = master["LIMITED_EVENT_QUEST_MST"].Select(static quest => quest["QUEST_ID"]).ToHashSet();
        var dungeons = master["LIMITED_EVENT_DUNGEON_MST"].Select(static dungeon => dungeon["DUNGEON_ID"]).ToHashSet();
        return master["QUEST_MST"]
            .Where(quest => dungeons.Contains(quest["DUNGEON_ID"]) && !counted.Contains(quest["QUEST_ID"]))
            .Select(static quest => quest.Mistake("LIMITED_EVENT_QUEST_MST has no row for it"));
    }

    /// <summary>
    /// An outfit that lacks two partners gets two mistakes, one for each. Tables without a
    /// LIST_DISP column are never taken as hidden, so their rows always need their partners.
    /// </summary>
    static IEnumerable<ContentException> CheckTables(MasterTables master) =>
        from entry in tables
        let key = SheetSchema.All[entry.Table].KeyColumns[0].Name
        from partner in entry.Partners
        from row in master[entry.Table]
        where !master.Has(partner, row.Number(key)) && !IsHidden(row)
        select row.Mistake($"{partner} has no row for it");

    /// <summary>Outfits that no list shows never grow.</summary>
    static bool IsHidden(WrittenRow row) => row.Cells.ContainsKey("LIST_DISP") && row.Number("LIST_DISP") == 0;
}
