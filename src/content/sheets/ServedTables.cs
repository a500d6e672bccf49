using System.Globalization;
using System.Reflection;
using Tessary;
using Tessary.Connect;
using Vantrel.Content.Build;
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

    /// <returns>All tables in the form in which replies hold them.</returns>
    /// <exception cref="ContentException">A source has a mistake.</exception>
    /// <exception cref="AggregateException">They have several.</exception>
    public static byte[] Compile(World world)
    {
        // Where the schedules' shops, draws and events stand.
        var rows = new MasterTables(world.Master.Rows);
        var tables = new OrderedDictionary<string, JsonKeyValue>();
        var mistakes = new MistakeList();
        foreach (var file in world.Files.Where(static file => file.Place == $"server/{file.Stem}.tsv"))
            mistakes.Try(() => tables.Add(CodeOf("T_" + file.Stem, file.FullPath),
                Read(new TableSource(file.FullPath), world.Master.Names, rows, mistakes)));
        mistakes.ThrowAny();
        return EnvelopeCodec.EncodeBody(tables);
    }

    static JsonKeyValue Read(TableSource source, RowNames names, MasterTables master, MistakeList mistakes)
    {
        var codes = source.Columns
            .Select(column => column == Round ? column : CodeOf("P_" + column, source.File, source.HeaderLine))
            .ToArray();
        var read = ReaderOf(source.File);
        var places = new Dictionary<string, int>();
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
                    if (IsKey(column) && !places.TryAdd(cells[index], row.Line))
                        mistakes.Add(source.Mistake(row.Line, $"{column}: line {places[cells[index]]} has the same"));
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

    /// <summary>By which players' records tell the rows apart.</summary>
    static bool IsKey(string column) =>
        column is "NOTICE_ID" or "FRIEND_ID" || column.EndsWith("_SCHEDULE_ID", StringComparison.Ordinal);

    static string Sent(string column, string cell)
    {
        if (!column.EndsWith("DATE", StringComparison.Ordinal)) return cell;
        if (CellForm.TryReadDate(cell, out var date))
            return column == TextDate ? cell : $"{new DateTimeOffset(date, japan).ToUnixTimeSeconds()}";
        return column != TextDate && (cell.Length == 0 || long.TryParse(cell, CultureInfo.InvariantCulture, out _))
            ? cell
            : throw new FormatException("must be a date such as 2025-04-01 05:00:00");
    }

    /// <summary>What ends must have begun, one end after the other, and a round is counted from there.</summary>
    static string? CheckTimes(IReadOnlyList<string> columns, string[] cells)
    {
        var last = Of("STARTDATE").FirstOrDefault();
        if (last.Column is null) return null;
        foreach (var next in Of("ENDDATE").Concat(Of(Round)).Where(static next => next.Time != 0))
        {
            if (last.Time == 0) return $"with {next.Column} it needs {last.Column}, too";
            if (next.Column == Round) break;
            if (next.Time < last.Time) return $"{next.Column} lies before {last.Column}";
            last = next;
        }
        return null;

        IEnumerable<(string Column, long Time)> Of(string name) => columns.Zip(cells)
            .Where(cell => cell.First.EndsWith(name, StringComparison.Ordinal)).OrderBy(static cell => cell.First)
            .Select(static cell =>
                (cell.First, long.TryParse(cell.Second, CultureInfo.InvariantCulture, out var time) ? time : 0));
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
