namespace Tessary.Connect;

/// <summary>
/// A table on the wire: column codes, and rows with one cell a column. Cells are text or nothing; numbers travel as
/// decimal text.
/// </summary>
public sealed class JsonKeyValue
{
    public string[] P_KEYS = [];
    public string?[][] P_VALUES = [];

    /// <summary>What a table to be sent is called. It travels beside the table.</summary>
    public string Code { get; init; } = "";

    public JsonKeyValue() { }

    public JsonKeyValue(string[] keys, params string?[][] rows)
    {
        P_KEYS = keys;
        P_VALUES = rows;
    }

    public int GetDataCount() => P_VALUES.Length;

    /// <summary>A cell as it was sent, nothing included.</summary>
    public string? GetCell(int index, int column) =>
        column < P_VALUES[index].Length
            ? P_VALUES[index][column]
            : throw new WireFormatException($"row {index} is short");

    /// <summary>Empty when the row or the column is absent.</summary>
    public string GetValue(int index, string key)
    {
        var column = Array.IndexOf(P_KEYS, key);
        if (index >= P_VALUES.Length || column < 0) return "";
        return GetCell(index, column) ?? throw new WireFormatException($"nothing in cell {key}");
    }

    public int GetValueInt(int index, string key) => ToInt(GetValue(index, key));

    public long GetValueLong(int index, string key) => ToLong(GetValue(index, key));

    public float GetValueFloat(int index, string key) => ToFloat(GetValue(index, key));

    public static int ToInt(string cell) =>
        cell.Length == 0 ? 0
        : int.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value
        : throw new WireFormatException("not an integer");

    public static long ToLong(string cell) =>
        cell.Length == 0 ? 0
        : long.TryParse(cell, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value) ? value
        : throw new WireFormatException("not an integer");

    public static float ToFloat(string cell) =>
        cell.Length == 0 ? 0
        : float.TryParse(cell, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value
        : throw new WireFormatException("not a number");
}
