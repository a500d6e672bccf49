/*
 * Gathers the sources of one table, then makes its sheet in a second pass. Add checks the headers
 * and enters row names into the shared RowNames; ToSheet resolves names and formulas, so the
 * sources of all tables that name each other must be added before it runs. There each row is
 * spread out if its key is a range, checked for a key of its own, turned into cells and given to a
 * SheetWriter. Faults in rows and cells go to the shared mistake list and work goes on, so the
 * sheet counts only if that list stays empty.
 */
using System.Buffers.Binary;
using System.Globalization;
using Ovrane.BinarySheet;
using Tessary.Master;

namespace Vantrel.Content.Sheets;

/// <summary>Turns the sources of one table into its sheet.</summary>
sealed class TableCompiler(SheetSchema schema, RowNames names, MistakeList mistakes)
{
    /// <summary>Heads the column that gives a row its name.</summary>
    const string NameColumn = "@";

    /// <summary>
    /// Bounds the difference between the two ends of a range.
    /// </summary>
    const int MostRows = 10_000;

    readonly List<TableSource> sources = [];
    /// <summary>
    /// Each key as CheckKey spells it, with the file and line that used it first.
    /// </summary>
    readonly Dictionary<string, string> places = [];
    readonly List<WrittenRow> written = [];

    /// <summary>Once the sheet is made.</summary>
    public IReadOnlyList<WrittenRow> Rows => written;

    /// <summary>Takes the names of the rows; the rows themselves wait until all names are known.</summary>
    public void Add(TableSource source)
    {
        sources.Add(source);
        // A composite key is not among the source columns, so a source that gives one is told that
        // the column is unknown.
        var known = schema.SourceColumns.Select(static column => column.Name).Append(NameColumn).ToList();
        foreach (var column in source.Columns.Except(known))
            mistakes.Add(source.Mistake(source.HeaderLine, column.Contains(' ')
                ? "the columns must stand apart by tabs"
                : $"{schema.SheetName} has no column {column}" + Likeness.Hint(column, known)));
        foreach (var row in source.Rows)
            if (TakeName(source, row) is { } fault) mistakes.Add(source.Mistake(row.Line, fault));
    }

    /// <summary>
    /// Gives the fault, or null if there is none or the row has no name. The number is read as
    /// written, since names can't be resolved yet; a range such as "1..50" therefore can't carry a
    /// name.
    /// </summary>
    string? TakeName(TableSource source, TableSource.Row row)
    {
        var id = schema.KeyColumns[0].Name;
        var name = source.Cell(row, NameColumn);
        if (name.Length == 0) return null;
        if (!IsNumber(source.Cell(row, id), out var number)) return $"a row with a name needs a number as its {id}";
        if (!RowNames.IsName(name)) return $"\"{name}\" is no name: those are words joined by dots";
        return names.Add(name, number) ? null : $"another row is named {name}";
    }

    /// <summary>
    /// To be called once: places keeps its keys, so a second run would report rows as duplicates
    /// unless the table lets keys repeat.
    /// </summary>
    public byte[] ToSheet()
    {
        var writer = new SheetWriter(schema);
        foreach (var source in sources)
            foreach (var row in source.Rows)
            {
                // Catches what FindRange and CheckKey throw: the row is left out, and in a range
                // the numbers after it, too.
                try
                {
                    if (FindRange(source, row) is { } range) AddRange(source, row, range, writer);
                    else Add(source, row, writer);
                }
                catch (FormatException fault)
                {
                    mistakes.Add(source.Mistake(row.Line, fault.Message));
                }
            }
        return writer.ToArray();
    }

    void Add(TableSource source, TableSource.Row row, SheetWriter writer)
    {
        // Comes before anything is stored, so a row with a bad key leaves no trace in the sheet or
        // in written.
        CheckKey(source, row);
        var texts = new Dictionary<string, string>();
        var cells = new byte[schema.RowBytes];
        foreach (var column in schema.SourceColumns)
            try
            {
                var text = Read(source, row, column);
                BinaryPrimitives.WriteUInt32LittleEndian(cells.AsSpan(column.Offset), CellOf(column, text, writer));
                texts.Add(column.Name, text);
            }
            catch (FormatException fault)
            {
                // The cell stays 0 and is missing from texts, but the row is kept so that its
                // other cells are checked.
                mistakes.Add(source.Mistake(row.Line, fault.Message));
            }
        writer.Add(cells);
        written.Add(new WrittenRow(source.File, row.Line, texts));
    }

    /// <summary>A key such as "1..50" stands for a row each.</summary>
    void AddRange(TableSource source, TableSource.Row row, (string Column, int First, int Last) range,
        SheetWriter writer)
    {
        // The array belongs to the source's row, so the numbers go into a copy. Formulas that
        // refer to the key see the number of their own row.
        var cells = (string[])row.Cells.Clone();
        for (var key = range.First; key <= range.Last; key++)
        {
            cells[source.IndexOf(range.Column)] = key.ToString(CultureInfo.InvariantCulture);
            Add(source, row with { Cells = cells }, writer);
        }
    }

    (string, int, int)? FindRange(TableSource source, TableSource.Row row)
    {
        // Looks at the cells as written, and only the first range found is spread out. "5..5" is
        // one row; "9..3" differs by −6 and throws. The subtraction is done in long because two
        // ints can lie further apart than an int holds.
        foreach (var column in schema.KeyColumns)
            if (source.Cell(row, column.Name).Split("..") is [var first, var last] && IsNumber(first, out var from)
                && IsNumber(last, out var to))
                return (long)to - from is >= 0 and <= MostRows
                    ? (column.Name, from, to)
                    : throw new FormatException($"{column.Name}: {first}..{last} can't stand for a row each");
        return null;
    }

    string Read(TableSource source, TableSource.Row row, SheetColumn column)
    {
        // Names are resolved before the formula is filled in; cells that it refers to get their
        // names resolved, but not formulas of their own.
        var text = CellFormula.Fill(names.Resolve(source.Cell(row, column.Name)),
            other => names.Resolve(source.Cell(row, other)));
        return column.Word is ChoiceAttribute { Choices: var choices } && text.Length > 0 && !IsNumber(text, out _)
            ? NumberOf(text, choices) ?? throw new FormatException($"{column.Name}: no {choices.Name} is called {text}"
                + Likeness.Hint(text, Enum.GetNames(choices).Select(name => ShortName(name, choices))))
            : text;
    }

    /// <summary>Most names repeat that of their enum, which the column tells already.</summary>
    static string ShortName(string name, Type choices) =>
        name.StartsWith(choices.Name, StringComparison.Ordinal) ? name[choices.Name.Length..] : name;

    /// <summary>
    /// For an enum Size with SizeBig = 2, both "SizeBig" and "Big" give "2"; an unknown name gives
    /// null, which Read turns into a fault.
    /// </summary>
    static string? NumberOf(string text, Type choices) =>
        Enum.GetNames(choices).FirstOrDefault(name => name == text || ShortName(name, choices) == text) is { } name
            ? ((Enum)Enum.Parse(choices, name)).ToString("D")
            : null;

    static uint CellOf(SheetColumn column, string text, SheetWriter writer)
    {
        if (column.Type == DataType.String) return writer.Text(text);
        if (text.Length == 0) return 0;
        return IsNumber(text, out var number)
            ? (uint)number
            : throw new FormatException($"{column.Name} is \"{text}\", not a whole number");
    }

    /// <summary>
    /// Takes a leading sign, but no blanks, separators or fractions, and fails beyond the range of
    /// an int.
    /// </summary>
    static bool IsNumber(string text, out int number) =>
        int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);

    /// <summary>
    /// Compares worked-out values, so a name and the number it stands for are the same key. Columns
    /// A and B with 3 and 7 make " A 3 B 7"; the column names keep the parts distinct.
    /// </summary>
    void CheckKey(TableSource source, TableSource.Row row)
    {
        var key = "";
        foreach (var column in schema.KeyColumns)
        {
            var part = Read(source, row, column);
            if (part.Length == 0) throw new FormatException($"the row has no {column.Name}");
            key += $" {column.Name} {part}";
        }
        if (!places.TryAdd(key, $"{source.File}({row.Line})") && !schema.KeysRepeat)
            throw new FormatException($"{places[key]} already has{key}");
    }
}
