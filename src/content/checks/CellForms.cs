/*
 * Makes the checks for cells as functions of a cell and the master tables, which give null for a
 * good cell and otherwise the words for its fault. The members with parameters build a function
 * around them, and the properties hold ones that are built once. Lists run through Each, items
 * through CheckItem, and ids of rows end in FindRow.
 */
using System.Globalization;
using Tessary.Constants;
using Tessary.Constants.Game;
using Tessary.UI.Data;

namespace Vantrel.Content.Checks;

/// <summary>The forms that the game reads strictly, or that speak of other rows.</summary>
static class CellForms
{
    /// <summary>Where the things of an item's type stand; types without a table need no id.</summary>
    static readonly Dictionary<int, string?> itemTables = new()
    {
        [10] = "UNIT_DRESS_MST", [20] = "ARK_MST", [30] = null, [31] = null, [40] = "ITEM_EQUIP_MST",
        [41] = "ITEM_MATERIAL_MST",
        [42] = "ITEM_IMPORTANT_MST", [43] = "ITEM_UNIT_SOUL_MST", [50] = "BEAST_MST", [60] = null, [70] = null,
        [80] = null,
    };

    /// <summary>The id of a row; 0 or nothing where it may be left out.</summary>
    public static CellForm Row(string table, bool isNeeded = false) => (cell, master) =>
        cell is "" or "0" ? isNeeded ? $"needs a row of {table}" : null : FindRow(cell, table, master);

    /// <summary>Ids apart by a sign.</summary>
    public static CellForm Rows(string table, char separator) =>
        Each(separator, (id, master) => FindRow(id, table, master));

    /// <summary>Entries of several values, one of which is an id.</summary>
    public static CellForm RowsIn(string table, char separator, int place) => Each(separator, (entry, master) =>
        entry.Split(':') is var values && values.Length > place
            ? FindRow(values[place], table, master)
            : $"expected {place + 1} values in \"{entry}\"");

    /// <summary>
    /// An empty cell passes, but an empty entry between two commas doesn't, as it is no number.
    /// </summary>
    public static CellForm SwitchList { get; } = Rows("SWITCH_MST", ',');

    /// <summary>Whole numbers that must be there.</summary>
    public static CellForm Numbers(int least, int most, char separator = ':') => (cell, _) =>
    {
        // An empty cell splits into one empty text, which is no number, so it fails here.
        var values = cell.Split(separator);
        var expected = most == 1 ? "a whole number" : least == most
            ? $"{least} whole numbers apart by \"{separator}\""
            : $"{least} or more whole numbers apart by \"{separator}\"";
        // With 2 to 3 numbers, "4:5" passes, while "4" is too short and "4:x" holds no number.
        return values.Length >= least && values.Length <= most && Array.TrueForAll(values, IsNumber)
            ? null
            : $"must be {expected}";
    };

    /// <summary>One "type:id:count" that must be there.</summary>
    public static CellForm Item { get; } = (cell, master) => cell.Length == 0
        ? "must be an item such as 41:7:3"
        : CheckItem(cell, master);

    /// <summary>
    /// Unlike Item, this lets an empty cell pass, because Each returns before it checks anything.
    /// </summary>
    public static CellForm Items { get; } = Each(',', CheckItem);

    /// <summary>The exchange shops leave out what they can't show.</summary>
    public static CellForm ExchangeGood { get; } = (cell, master) => Item(cell, master)
        ?? (ShopExchangeDataHolder.IsSupportItemType((CmnItemType)int.Parse(cell.Split(':')[0]))
            ? null
            : "exchange shops sell equipment, materials, important items, wishes and beasts");

    /// <param name="most">As many as the dialog has rows for.</param>
    public static CellForm Materials(int most) => (cell, master) =>
        cell.Split(',', StringSplitOptions.RemoveEmptyEntries) is var items
        && (items.Length > most
            || !Array.TrueForAll(items, static item => item.StartsWith("41:", StringComparison.Ordinal)))
            ? $"only materials can stand here, {most} at most"
            : Items(cell, master);

    /// <summary>
    /// Only the first value of each entry is an id: "12:5@13:0" looks up 12 and 13.
    /// </summary>
    public static CellForm Processes { get; } = RowsIn("PROCESS_MST", '@', 0);

    public static CellForm Date { get; } = (cell, master) =>
        cell.Length == 0 || TryReadDate(cell, out _) ? null : "must be a date such as 2025-04-01 05:00:00";

    /// <summary>
    /// The format must fit exactly, and the invariant culture keeps the result the same on every
    /// machine.
    /// </summary>
    public static bool TryReadDate(string cell, out DateTime date) =>
        DateTime.TryParseExact(cell, UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None,
            out date);

    /// <summary>
    /// Turns a check for one entry into one for a whole list, and tells only the first fault.
    /// </summary>
    static CellForm Each(char separator, CellForm check) => (cell, master) =>
    {
        if (cell.Length == 0) return null;
        foreach (var part in cell.Split(separator))
            if (check(part, master) is { } fault) return fault;
        return null;
    };

    /// <summary>
    /// Judges the shape first, then the type, then the id. "41:7:3" needs row 7 of
    /// ITEM_MATERIAL_MST, and "99:1:1" fails for its type.
    /// </summary>
    static string? CheckItem(string cell, MasterTables master)
    {
        if (cell.Split(':') is not [var type, var id, var count] || !IsNumber(count)
            || !int.TryParse(type, out var kind))
            return $"\"{cell}\" is no item such as 41:7:3";
        if (!itemTables.TryGetValue(kind, out var table)) return $"no items are of type {kind}";
        // A type whose table is null has no rows to look in, so "30:0:50" passes with any whole
        // number as its id.
        return table is null ? IsNumber(id) ? null : $"\"{id}\" is no whole number" : FindRow(id, table, master);
    }

    /// <summary>
    /// An id of 0 stands for no row and passes without a look at the table; an empty text is
    /// refused as no number.
    /// </summary>
    static string? FindRow(string id, string table, MasterTables master) =>
        !int.TryParse(id, CultureInfo.InvariantCulture, out var number) ? $"\"{id}\" is no whole number"
        : number == 0 || master.Has(table, number) ? null : $"{table} has no row {number}";

    /// <summary>
    /// A leading sign is allowed, but blanks and signs between thousands are not.
    /// </summary>
    static bool IsNumber(string text) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _);
}
