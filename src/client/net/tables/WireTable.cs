using System.Reflection;

namespace Tessary.Connect;

/// <summary>
/// What a table is called on the wire and which columns it has. A definition is one declaration:
/// <code>
/// [Wire("PUTCODE")]
/// public sealed class T_OPE_DEBUG_INFO() : WireTable&lt;T_OPE_DEBUG_INFO&gt;(P_DEBUG_ID)
/// {
///     public static JsonKeyValue GetJson(string? debugID) => Row(debugID);
/// }
/// </code>
/// </summary>
public abstract class WireTable<TSelf> where TSelf : WireTable<TSelf>, new()
{
    protected static readonly TSelf Definition = new();

    static readonly string code = typeof(TSelf).GetCustomAttributes<WireAttribute>(inherit: false)
        .FirstOrDefault()?.Code ?? typeof(TSelf).Name;

    readonly string[] columns;

    protected WireTable(params string[] columns) => this.columns = columns;

    /// <summary>The table's code on the wire.</summary>
    public static string ClassName() => code;

    public static string[] Columns() => [.. Definition.columns];

    /// <summary>A table of one row with a cell for each of <see cref="Columns"/>.</summary>
    protected static JsonKeyValue Row(params ReadOnlySpan<Cell> cells) => Row(Definition.columns, cells);

    /// <summary>A table of one row under columns of its own.</summary>
    protected static JsonKeyValue Row(string[] columns, params ReadOnlySpan<Cell> cells) =>
        Table(columns, Texts(columns, cells));

    /// <summary>A table with a row for each item.</summary>
    protected static JsonKeyValue Rows<T>(string[] columns, IEnumerable<T> items, Func<T, Cell[]> cells) =>
        Table(columns, [.. items.Select(item => Texts(columns, cells(item)))]);

    protected static JsonKeyValue Table(string[] columns, params string?[][] rows) =>
        new(columns, rows) { Code = code };

    static string?[] Texts(string[] columns, ReadOnlySpan<Cell> cells)
    {
        if (cells.Length != columns.Length)
            throw new ArgumentException($"{typeof(TSelf).Name}: {cells.Length} cells for {columns.Length} columns");
        var texts = new string?[cells.Length];
        for (var i = 0; i < texts.Length; i++)
            texts[i] = cells[i].Text;
        return texts;
    }
}

/// <summary>The text of one cell to send, made from the value it stands for.</summary>
public readonly struct Cell(string? text)
{
    public readonly string? Text = text;

    public static implicit operator Cell(string? text) => new(text);

    public static implicit operator Cell(int number) => new(number.ToString(CultureInfo.InvariantCulture));

    public static implicit operator Cell(long number) => new(number.ToString(CultureInfo.InvariantCulture));

    public static implicit operator Cell(bool flag) => new(flag ? "1" : "0");
}
