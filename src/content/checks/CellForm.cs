/*
 * Judges a cell by the attribute of its column. FaultOf picks the check, and every check answers
 * with null for a good cell or with the words that tell the fault. Lists go through Each, which
 * hands their entries to a check for one; items pass from CheckItem to CheckThing, which uses the
 * table of things to choose between a row, an enum and a bare number. Ids of rows end in FindRow,
 * which asks the master tables.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Tessary.Constants;
using Tessary.Constants.Game;
using Tessary.Master;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>What each word of the tables means for a cell.</summary>
static class CellForm
{
    /// <summary>
    /// A choice with more values than this is told without the list of them.
    /// </summary>
    const int MostTold = 12;

    /// <summary>Where the things of an item's type stand, or which numbers tell them apart.</summary>
    static readonly Dictionary<CmnItemType, Type?> things = new()
    {
        [CmnItemType.CmnItemTypeUnitDress] = typeof(UnitDressMst), [CmnItemType.CmnItemTypeArk] = typeof(ArkMst),
        [CmnItemType.CmnItemTypeDia] = typeof(PayType), [CmnItemType.CmnItemTypeZel] = null,
        [CmnItemType.CmnItemTypeItemEquip] = typeof(ItemEquipMst),
        [CmnItemType.CmnItemTypeItemMaterial] = typeof(ItemMaterialMst),
        [CmnItemType.CmnItemTypeItemImportant] = typeof(ItemImportantMst),
        [CmnItemType.CmnItemTypeItemUnitSoul] = typeof(ItemUnitSoulMst),
        [CmnItemType.CmnItemTypeBeast] = typeof(BeastMst), [CmnItemType.CmnItemTypeSoul] = typeof(SoulType),
        [CmnItemType.CmnItemTypeFriendPoint] = null, [CmnItemType.CmnItemTypeArenaPoint] = null,
    };

    /// <summary>What is wrong with a cell; null when nothing is.</summary>
    public static string? FaultOf(WordAttribute word, string cell, MasterTables master) => word switch
    {
        NumberAttribute number => CheckNumber(cell, number.Least, number.Most),
        YesNoAttribute => cell is "0" or "1" ? null : "must be 0 or 1",
        ChoiceAttribute choice => CheckChoice(cell, choice.Choices),
        OneOfAttribute choice => choice.Words.Contains(cell) ? null : $"must be {string.Join(" or ", choice.Words)}",
        NumbersAttribute numbers => CheckLists(cell, numbers),
        FlagAttribute => cell.Split(',').Select(static flag => CheckNumber(flag, 0, int.MaxValue))
            .FirstOrDefault(static fault => fault is not null),
        PositionAttribute place => cell.Split(':') is var values && values.Length <= place.Numbers
            && Array.TrueForAll(values, IsDecimal)
                ? null
                : $"must be a place such as {(place.Numbers == 2 ? "20:-2.5" : "0:2.5:0")}",
        RowAttribute row => cell is "" or "0" ? $"needs a row of {SheetSchema.NameOf(row.Table)}"
            : cell.Split(':') is var values && values.Length == row.Of ? FindRow(values[row.Place], row.Table, master)
            : $"must be {row.Of} whole numbers apart by \":\"",
        RowsAttribute rows => Each(cell, rows.ApartBy, entry => FindRowIn(entry, rows.Place, rows.Table, master)),
        SwitchesAttribute => Each(cell, ',', id => FindRow(id, typeof(SwitchMst), master)),
        ItemAttribute => cell.Length == 0 ? "must be an item such as 41:7:3" : CheckItem(cell, master),
        ItemsAttribute => Each(cell, ',', item => CheckItem(item, master)),
        KindOfItemAttribute => cell.Split(':') is [var type, var id]
            ? CheckThing(type, id, master)
            : $"\"{cell}\" is no kind of item such as 41:7",
        ProcessesAttribute => Each(cell, '@', process => FindRowIn(process, 0, typeof(ProcessMst), master)),
        DateAttribute => cell.Length == 0 || TryReadDate(cell, out _)
            ? null
            : "must be a date such as 2025-04-01 05:00:00",
        UnusedAttribute => cell is "" or "0" ? null : "the game doesn't read this column",
        _ => null,
    };

    /// <summary>The row of a thing such as 41:7:3; null for those without rows.</summary>
    public static WrittenRow? FindItem(string item, MasterTables master) =>
        item.Split(':') is [var type, var id, ..] && IsNumber(type, out var kind) && IsNumber(id, out var number)
            && things.GetValueOrDefault((CmnItemType)kind) is { IsEnum: false } table
            ? master.Find(SheetSchema.NameOf(table), number)
            : null;

    /// <summary>
    /// Only the game's own format passes, whatever the culture of the machine.
    /// </summary>
    public static bool TryReadDate(string cell, out DateTime date) =>
        DateTime.TryParseExact(cell, UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.None,
            out date);

    /// <summary>
    /// A most of int.MaxValue means no upper limit: a number out of range can then only be too
    /// small, and the message names the lower end alone. With 1 to 5, 7 gives "7 must lie between 1
    /// and 5".
    /// </summary>
    static string? CheckNumber(string cell, int least, int most) =>
        !IsNumber(cell, out var number) ? "must be a whole number"
        : number >= least && number <= most ? null
        : most == int.MaxValue ? $"{number} is too little: {least} or more can stand here"
        : $"{number} must lie between {least} and {most}";

    /// <summary>
    /// The enum must rest on int: IsDefined is given an int, and the values are cast to int for the
    /// message. A number passes only if it is a value of the enum.
    /// </summary>
    static string? CheckChoice(string cell, Type choices)
    {
        if (IsNumber(cell, out var number) && Enum.IsDefined(choices, number)) return null;
        var known = Enum.GetValuesAsUnderlyingType(choices).Cast<int>().ToArray();
        return $"no {choices.Name} is \"{cell}\""
            + (known.Length > MostTold ? "" : $"; there are {string.Join(", ", known)}");
    }

    /// <summary>
    /// Without a sign for lists the whole cell is one list. The numbers are split only where a
    /// digit stands before the sign: with "-" between them, "1--2" gives 1 and -2. An empty list
    /// passes only beside others, so an empty cell fails.
    /// </summary>
    static string? CheckLists(string cell, NumbersAttribute form)
    {
        var lists = form.Lists == default ? [cell] : cell.Split(form.Lists);
        // What is below 0 has a minus of its own, and a list among others may be left out.
        var sign = $"(?<=\\d){Regex.Escape($"{form.ApartBy}")}";
        if (lists.All(list => list.Length == 0 && lists.Length > 1 || Regex.Split(list, sign) is var numbers
            && numbers.Length >= form.Least && numbers.Length <= form.Most
            && Array.TrueForAll(numbers, static number => IsNumber(number, out _))))
            return null;
        // Tells the length as "2", "2 or more" or "2 to 4", by the limits of the form.
        var count = form.Least == form.Most ? $"{form.Least}"
            : form.Most == int.MaxValue ? $"{form.Least} or more" : $"{form.Least} to {form.Most}";
        return $"must be {count} whole numbers apart by \"{form.ApartBy}\""
            + (form.Lists == default ? "" : $", or several such lists apart by \"{form.Lists}\"");
    }

    /// <summary>
    /// An empty cell passes, and the first faulty entry ends the search. An empty entry, as in
    /// "5,,7", still reaches the check: FindRow lets it pass, CheckItem doesn't.
    /// </summary>
    static string? Each(string cell, char separator, Func<string, string?> check) =>
        cell.Length == 0 ? null : cell.Split(separator).Select(check).FirstOrDefault(static fault => fault is not null);

    /// <summary>
    /// Needs exactly three values. The count is judged before the thing itself, and 0 is allowed.
    /// </summary>
    static string? CheckItem(string cell, MasterTables master) =>
        cell.Split(':') is not [var type, var id, var count] || !IsNumber(count, out var number)
            ? $"\"{cell}\" is no item such as 41:7:3"
            : number < 0 ? $"\"{cell}\" gives less than nothing" : CheckThing(type, id, master);

    /// <summary>
    /// The type decides what the id must be: any whole number where no table is given, a value of
    /// the enum, or a row of the table. A new type of item has to be entered in things, or every
    /// cell that uses it is refused.
    /// </summary>
    static string? CheckThing(string type, string id, MasterTables master)
    {
        if (!IsNumber(type, out var kind) || !things.TryGetValue((CmnItemType)kind, out var table))
            return $"no items are of type {type}";
        if (!IsNumber(id, out var number)) return $"\"{id}\" is no whole number";
        return table is null ? null : table.IsEnum ? CheckChoice(id, table) : FindRow(id, table, master);
    }

    /// <summary>
    /// The place counts from 0: in "12:300", place 1 looks up 300, and place 2 tells that 3 values
    /// were expected. Other values of the entry aren't looked at.
    /// </summary>
    static string? FindRowIn(string entry, int place, Type table, MasterTables master) =>
        entry.Split(':') is var values && values.Length > place
            ? FindRow(values[place], table, master)
            : $"expected {place + 1} values in \"{entry}\"";

    /// <summary>
    /// Nothing and 0 both stand for no row and pass. Where a row is a must, FaultOf refuses such a
    /// cell before it comes here.
    /// </summary>
    static string? FindRow(string id, Type table, MasterTables master) =>
        id.Length == 0 ? null
        : !IsNumber(id, out var number) ? $"\"{id}\" is no whole number"
        : number == 0 || master.Has(SheetSchema.NameOf(table), number) ? null
        : $"{SheetSchema.NameOf(table)} has no row {number}";

    /// <summary>
    /// Takes a leading sign but no blanks or signs between thousands, so " 5" and "1,000" are no
    /// numbers.
    /// </summary>
    static bool IsNumber(string text, out int number) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    /// <summary>
    /// The invariant culture keeps "." as the decimal sign on every machine; "-2.5" and "1e3" both
    /// pass.
    /// </summary>
    static bool IsDecimal(string text) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out _);
}
