using Tessary.Master;
using Tessary.UI;
using Tessary.UI.EventDungeon;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// What the columns of the server's tables hold. One that is called as a master table calls its own key names a row
/// there: GACHA_ID speaks of GACHA_MST.
/// </summary>
static class ServedWords
{
    const int DaysOfAWeek = 7;

    static readonly Dictionary<string, WordAttribute> words = new()
    {
        ["DUNGEON_EVENT_TYPE"] = new ChoiceAttribute<UIEventDungeonConst.DungeonEventType>(),
        ["NOTICE_TYPE"] = new NumberAttribute(0, (int)NewsType.Official),
        ["DISPORDER"] = new NumberAttribute(), ["PRIORITY"] = new NumberAttribute(),
        ["ROUND"] = new NumberAttribute(), ["GIFT_INFO"] = new RowAttribute<GiftMst>(),
        ["EQUIP_INFO"] = new NumbersAttribute(2) { Lists = '-' },
    };

    static ServedWords()
    {
        foreach (var schema in SheetSchema.All.Values)
            if (schema.KeyColumns[0] is { Word: KeyAttribute, Name: var name }
                && name.EndsWith("_ID", StringComparison.Ordinal))
                words.TryAdd(name, new RowAttribute(schema.RowType));
    }

    /// <summary>What is wrong with a cell; null when nothing is.</summary>
    public static string? FaultOf(string column, string cell, MasterTables master)
    {
        if (cell is "" or "0") return null;
        if (column == "DAY_OF_THE_WEEK_INFO" && (cell.Length != DaysOfAWeek || cell.Trim('0', '1').Length > 0))
            return "must be a 0 or 1 for each day, from Sunday on: 1000001";
        return words.TryGetValue(column, out var word) ? CellForm.FaultOf(word, cell, master) : null;
    }
}
