using System.Reflection;
using Tessary;
using Tessary.Connect;

namespace Vantrel.Content.Sheets;

/// <summary>
/// The tables that the game server sends as they stand: "NOTICE_MST.tsv" is the wire table T_NOTICE_MST, its column URL
/// the column P_URL. Columns left out reach the game as 0 or as an empty text.
/// </summary>
public static class ServedTables
{
    /// <summary>A column for the server alone: the hours after which a schedule comes round again.</summary>
    const string Round = "ROUND";

    /// <returns>All tables in the form in which replies hold them.</returns>
    /// <exception cref="ContentException">A source has a mistake.</exception>
    public static byte[] Compile(string folder, RowNames names)
    {
        var tables = new OrderedDictionary<string, JsonKeyValue>();
        if (Directory.Exists(folder))
            foreach (var file in Directory.GetFiles(folder, "*.tsv").Order(StringComparer.Ordinal))
                tables.Add(CodeOf("T_" + Path.GetFileNameWithoutExtension(file), file),
                    Read(new TableSource(file), names));
        return EnvelopeCodec.EncodeBody(tables);
    }

    static JsonKeyValue Read(TableSource source, RowNames names)
    {
        var codes = source.Columns
            .Select(column => column == Round ? column : CodeOf("P_" + column, source.File, source.HeaderLine))
            .ToArray();
        var read = ReaderOf(source.File);
        return new JsonKeyValue(codes, [.. source.Rows.Select(row =>
        {
            try
            {
                var cells = source.Columns.Select(column => names.Resolve(source.Cell(row, column))).ToArray();
                read(new JsonKeyValue(codes, cells));
                return cells;
            }
            catch (Exception fault) when (fault is FormatException or WireFormatException)
            {
                throw source.Mistake(row.Line, fault.Message);
            }
        })]);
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
