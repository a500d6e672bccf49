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
    static readonly Dictionary<string, WordAttribute> words = new()
    {
        ["DUNGEON_EVENT_TYPE"] = new ChoiceAttribute<UIEventDungeonConst.DungeonEventType>(),
        ["NOTICE_TYPE"] = new NumberAttribute(0, (int)NewsType.Official),
        ["DISPORDER"] = new NumberAttribute(), ["PRIORITY"] = new NumberAttribute(),
        ["ROUND"] = new NumberAttribute(),
    };

    static ServedWords()
    {
        foreach (var schema in SheetSchema.All.Values)
            if (schema.KeyColumns[0] is { Word: KeyAttribute, Name: var name }
                && name.EndsWith("_ID", StringComparison.Ordinal))
                words.TryAdd(name, new RowAttribute(schema.RowType));
    }

    /// <summary>What is wrong with a cell; null when nothing is.</summary>
    public static string? FaultOf(string column, string cell, MasterTables master) =>
        cell is not ("" or "0") && words.TryGetValue(column, out var word)
            ? CellForm.FaultOf(word, cell, master)
            : null;
}
