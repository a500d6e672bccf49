using System.Globalization;
using System.Reflection;
using Tessary;
using Tessary.Connect;
using Vantrel.Content.Checks;

namespace Vantrel.Content.Sheets;

/// <summary>
/// The tables that the game server sends as they stand: "NOTICE_MST.tsv" is the wire table T_NOTICE_MST, its column URL
/// the column P_URL. Columns left out reach the game as 0 or as an empty text; dates are written as Japan's clocks show
/// them, or in seconds since 1970, as they are sent.
/// </summary>
public static class ServedTables
{
    /// <summary>A column for the server alone: the hours after which a schedule comes round again.</summary>
    const string Round = "ROUND";

    /// <summary>The only date that is sent as a text.</summary>
    const string TextDate = "LAST_ACCESS_DATE";

    static readonly TimeSpan japan = TimeSpan.FromHours(9);

    /// <param name="master">Where the schedules' shops, draws and events stand.</param>
    /// <returns>All tables in the form in which replies hold them.</returns>
    /// <exception cref="ContentException">A source has a mistake.</exception>
    /// <exception cref="AggregateException">They have several.</exception>
    public static byte[] Compile(string folder, CompiledSheets master)
    {
        var rows = new MasterTables(master.Rows);
        var (tables, mistakes) = (new OrderedDictionary<string, JsonKeyValue>(), new MistakeList());
        if (Directory.Exists(folder))
            foreach (var file in Directory.GetFiles(folder, "*.tsv").Order(StringComparer.Ordinal))
                mistakes.Try(() => tables.Add(CodeOf("T_" + Path.GetFileNameWithoutExtension(file), file),
                    Read(new TableSource(file), master.Names, rows, mistakes)));
        mistakes.ThrowAny();
        return EnvelopeCodec.EncodeBody(tables);
    }

    static JsonKeyValue Read(TableSource source, RowNames names, MasterTables master, MistakeList mistakes)
    {
        var codes = source.Columns
            .Select(column => column == Round ? column : CodeOf("P_" + column, source.File, source.HeaderLine))
            .ToArray();
        var read = ReaderOf(source.File);
        return new JsonKeyValue(codes, [.. source.Rows.Select(row =>
        {
            var cells = new string[codes.Length];
            foreach (var (index, column) in source.Columns.Index())
                try
                {
                    cells[index] = Sent(column, names.Resolve(source.Cell(row, column)));
                    read(new JsonKeyValue([codes[index]], [cells[index]]));
                    if (ServedWords.FaultOf(column, cells[index], master) is { } fault)
                        mistakes.Add(source.Mistake(row.Line, $"{column}: {fault}"));
                }
                catch (Exception fault) when (fault is FormatException or WireFormatException)
                {
                    mistakes.Add(source.Mistake(row.Line,
                        $"{column}: {fault.InnerException?.Message ?? fault.Message}"));
                }
            if (CheckTimes(source.Columns, cells) is { } times) mistakes.Add(source.Mistake(row.Line, times));
            return cells;
        })]);
    }

    static string Sent(string column, string cell) =>
        IsTime(column) && CellForm.TryReadDate(cell, out var date)
            ? $"{new DateTimeOffset(date, japan).ToUnixTimeSeconds()}"
            : cell;

    static bool IsTime(string column) => column.EndsWith("DATE", StringComparison.Ordinal) && column != TextDate;

    /// <summary>What ends must have begun, and a round is counted from there.</summary>
    static string? CheckTimes(IReadOnlyList<string> columns, string[] cells)
    {
        var start = IndexOf("STARTDATE");
        if (start < 0) return null;
        var (from, end, round) = (Seconds(start), IndexOf("ENDDATE"), IndexOf(Round));
        if (from == 0 && (Seconds(end) != 0 || Seconds(round) != 0))
            return $"with {(Seconds(end) != 0 ? columns[end] : Round)} it needs {columns[start]}, too";
        return Seconds(end) is not 0 and var to && to < from ? $"{columns[end]} lies before {columns[start]}" : null;

        int IndexOf(string name) => columns.Index()
            .Where(column => column.Item.EndsWith(name, StringComparison.Ordinal))
            .Select(static column => column.Index).DefaultIfEmpty(-1).First();

        long Seconds(int index) =>
            index >= 0 && long.TryParse(cells[index], CultureInfo.InvariantCulture, out var time) ? time : 0;
    }

    /// <summary>Reads a table as the game does.</summary>
    static Action<JsonKeyValue> ReaderOf(string file)
    {
        var table = typeof(JsonKeyValue)
            .Assembly.GetType($"Tessary.Connect.T_{Path.GetFileNameWithoutExtension(file)}");
        var read = table?.GetMethod("Read", BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy,
            [typeof(JsonKeyValue)])
            ?? throw new ContentException(file, 0, "the game takes no such table");
        return table => read.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [table], null);
    }

    static string CodeOf(string name, string file, int line = 0) =>
        typeof(ConnectkeyConst).GetField(name)?.GetRawConstantValue() as string
            ?? throw new ContentException(file, line, $"the protocol has no {name}");
}
