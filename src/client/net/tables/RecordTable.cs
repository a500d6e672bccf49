using Ovrane.Localization;

namespace Tessary.Connect;

/// <summary>
/// A table whose rows are records, one line a column. The client reads replies with it, the server writes them:
/// <code>
/// [Wire("PUTCODE")]
/// public sealed class T_USER_ORB_INFO() : RecordTable&lt;T_USER_ORB_INFO, UserOrbInfo&gt;(
///     Column(P_USER_ID, (ref r) => ref r.UserId),
///     Column(P_ORB_ID, (ref r) => ref r.OrbId),
///     Column(P_CREATEDATE)); // sent, but not kept
/// </code>
/// </summary>
public abstract class RecordTable<TSelf, TRow> : WireTable<TSelf>
    where TSelf : RecordTable<TSelf, TRow>, new()
    where TRow : new()
{
    readonly WireColumn<TRow>[] columns;

    protected RecordTable(params WireColumn<TRow>[] columns)
        : base(Array.ConvertAll(columns, column => column.Code)) => this.columns = columns;

    /// <summary>The records of all rows. A column that the table lacks reads as 0 or as an empty text.</summary>
    public static TRow[] Read(JsonKeyValue table) => ReadAll(table, picksLanguage: false);

    /// <summary>As <see cref="Read(JsonKeyValue)"/>, with the shown columns in the player's language.</summary>
    public static TRow[] ReadShown(JsonKeyValue table) => ReadAll(table, picksLanguage: true);

    static TRow[] ReadAll(JsonKeyValue table, bool picksLanguage)
    {
        var positions = Definition.Positions(table);
        var rows = new TRow[table.P_VALUES.Length];
        for (var i = 0; i < rows.Length; i++)
        {
            rows[i] = new();
            Definition.Read(table, i, positions, ref rows[i], picksLanguage);
        }
        return rows;
    }

    /// <summary>Puts one row's cells into a record and leaves its other fields alone.</summary>
    public static void ReadInto(JsonKeyValue table, int index, ref TRow row, bool picksLanguage = false) =>
        Definition.Read(table, index, Definition.Positions(table), ref row, picksLanguage);

    /// <summary>What a row without any cell reads as.</summary>
    public static TRow Blank()
    {
        var row = new TRow();
        foreach (var column in Definition.columns)
            column.Read("", ref row);
        return row;
    }

    public static JsonKeyValue Write(IEnumerable<TRow> rows) =>
        Table(Columns(),
            [.. rows.Select(row => Array.ConvertAll(Definition.columns, column => column.Write(ref row)))]);

    int[] Positions(JsonKeyValue table) =>
        Array.ConvertAll(columns, column => Array.IndexOf(table.P_KEYS, column.Code));

    void Read(JsonKeyValue table, int index, int[] positions, ref TRow row, bool picksLanguage)
    {
        var cells = table.P_VALUES[index];
        if (cells.Length < table.P_KEYS.Length)
            throw new WireFormatException($"{typeof(TSelf).Name}: row {index} is short");
        for (var i = 0; i < columns.Length; i++)
        {
            try
            {
                var cell = positions[i] < 0 ? "" : cells[positions[i]];
                columns[i].Read(picksLanguage && columns[i].IsShown ? Bilingual.Pick(cell) : cell, ref row);
            }
            catch (Exception e) when (
                e is WireFormatException or FormatException or OverflowException or ArgumentOutOfRangeException)
            {
                throw new WireFormatException($"{typeof(TSelf).Name}: row {index}, column {i}: {e.Message}", e);
            }
        }
    }

    protected static WireColumn<TRow> Column(string code) => new(code);

    protected static WireColumn<TRow> Column(string code, RowField<TRow, string> field) =>
        Column(code, field, cell => cell, text => text ?? "");

    /// <summary>A text for the player to read, which may be <see cref="Bilingual"/>.</summary>
    protected static WireColumn<TRow> Shown(string code, RowField<TRow, string> field) =>
        new WireColumn<TRow, string>(code, field, cell => cell, text => text ?? "") { IsShown = true };

    protected static WireColumn<TRow> Column(string code, RowField<TRow, int> field) =>
        Column(code, field, JsonKeyValue.ToInt, number => number.ToString(CultureInfo.InvariantCulture));

    protected static WireColumn<TRow> Column(string code, RowField<TRow, uint> field) =>
        Column(code, field, cell => unchecked((uint)JsonKeyValue.ToInt(cell)),
            number => ((int)number).ToString(CultureInfo.InvariantCulture));

    protected static WireColumn<TRow> Column(string code, RowField<TRow, long> field) =>
        Column(code, field, JsonKeyValue.ToLong, number => number.ToString(CultureInfo.InvariantCulture));

    protected static WireColumn<TRow> Column(string code, RowField<TRow, float> field) =>
        Column(code, field, JsonKeyValue.ToFloat, number => number.ToString(CultureInfo.InvariantCulture));

    /// <summary>An instant in UTC, as seconds since 1970.</summary>
    protected static WireColumn<TRow> Column(string code, RowField<TRow, DateTime> field) =>
        Column(
            code, field,
            cell => DateTime.UnixEpoch.AddSeconds(JsonKeyValue.ToLong(cell)),
            time => ((long)(time - DateTime.UnixEpoch).TotalSeconds).ToString(CultureInfo.InvariantCulture));

    /// <summary>A flag that only 1 sets.</summary>
    protected static WireColumn<TRow> Column(string code, RowField<TRow, bool> field) =>
        Column(code, field, cell => JsonKeyValue.ToInt(cell) == 1, flag => flag ? "1" : "0");

    protected static WireColumn<TRow> Column<TEnum>(string code, RowField<TRow, TEnum> field) where TEnum : struct,
        Enum =>
        Column(
            code, field,
            cell => (TEnum)Enum.ToObject(typeof(TEnum), JsonKeyValue.ToInt(cell)),
            value => Convert.ToInt32(value, CultureInfo.InvariantCulture).ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// A cell with a form of its own; <paramref name="read"/> also gets the empty text of an absent one.
    /// </summary>
    protected static WireColumn<TRow> Column<TField>(
        string code, RowField<TRow, TField> field, Func<string, TField> read, Func<TField, string?> write) =>
        new WireColumn<TRow, TField>(code, field, read, write);
}
