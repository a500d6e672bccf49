using LuaNative;
using DataType = LuaNative.DataType;

namespace Tessary.Battle.Log;

/// <summary>A script's table with all tables in it, laid out flat for the resume file.</summary>
public sealed class LuaTableUtil
{
    public const int Root = 1;

    const int NumericKey = 0x80;

    /// <summary>A table's id is its place here, from 1. Each stands before those in it.</summary>
    public List<LuaTableSave> list = [];
    public int newID;

    /// <returns>The table's id.</returns>
    public int Save(Table table)
    {
        var record = new LuaTableSave { id = ++newID };
        list.Add(record);
        foreach (var pair in table)
        {
            var value = pair.Value;
            record.elm.Add(new()
            {
                k = pair.IsNumKey ? $"{pair.numKey}" : pair.Key,
                t = (int)value.Type | (pair.IsNumKey ? NumericKey : 0),
                i = value.Type switch
                {
                    DataType.Boolean or DataType.Int => value.Int,
                    DataType.Number => record.AddFloat(value.Number),
                    DataType.String => record.AddString(value.String),
                    DataType.Table => Save(value.Table!),
                    _ => 0,
                },
            });
        }
        return record.id;
    }

    /// <returns>Null for an id that names none.</returns>
    public Table? Load(int id)
    {
        if (list.ElementAtOrDefault(id - 1) is not { } record) return null;
        var table = new Table();
        foreach (var element in record.elm)
        {
            var value = (DataType)(element.t & ~NumericKey) switch
            {
                DataType.Boolean => DynValue.NewBoolean(element.i != 0),
                DataType.Int => DynValue.NewNumber(element.i),
                DataType.Number => DynValue.NewNumber(record.GetFloat(element.i)),
                DataType.String => DynValue.NewString(record.GetString(element.i)),
                // Only later ones, so that a damaged file can't make a table hold itself.
                DataType.Table when element.i > id && Load(element.i) is { } inner => DynValue.NewTable(inner),
                _ => DynValue.Nil,
            };
            if ((element.t & NumericKey) == 0) table.Add(element.k ?? "", value);
            else table.Add(int.TryParse(element.k, out var number) ? number : 0, value);
        }
        return table;
    }
}

/// <summary>One table. Its fractions and texts stand apart, counted from 1; 0 is zero or the empty text.</summary>
public sealed class LuaTableSave
{
    public int id;
    public List<float> fa = [];
    public List<string> sa = [];
    public List<LuaElementSave> elm = [];

    public int AddFloat(float v) => v == 0 ? 0 : Append(fa, v);

    public int AddString(string? v) => string.IsNullOrEmpty(v) ? 0 : Append(sa, v);

    public float GetFloat(int i) => fa.ElementAtOrDefault(i - 1);

    public string GetString(int i) => sa.ElementAtOrDefault(i - 1) ?? "";

    static int Append<T>(List<T> values, T value)
    {
        values.Add(value);
        return values.Count;
    }
}

/// <summary>Key, type, and the value or its place.</summary>
public struct LuaElementSave
{
    public string? k;
    public int t;
    public int i;
}
