/*
 * Holds one script value as a type tag with a number, a whole number or an object beside it, set
 * once by the factory methods or the implicit conversions. The numeric readings lean on each
 * other, Boolean on Number and Number on Int, so a change to Int reaches all of them. As a record,
 * two values are equal when their tags and fields are, and for a held object that rests on its own
 * Equals.
 */
namespace LuaNative;

public enum DataType { Nil, Boolean, LightUserData, Number, Int, String, Table, Function, UserData, Thread }

/// <summary>A value of a script, as the game keeps it. Any kind can be read as any other.</summary>
public sealed record DynValue
{
    public static readonly DynValue Nil = new(DataType.Nil);

    /// <summary>
    /// Filled for Number alone; Int and Boolean use _int, and the remaining kinds except Nil use
    /// _object.
    /// </summary>
    readonly float _number;
    readonly int _int;
    readonly object? _object;

    DynValue(DataType type, object? value = null, int whole = 0, float number = 0)
    {
        Type = type;
        _object = value;
        _int = whole;
        _number = number;
    }

    public DataType Type { get; }

    /// <summary>
    /// Unlike in Lua, zero is false here. The fraction still counts: 0.5 is true although its Int
    /// is 0.
    /// </summary>
    public bool Boolean => Number != 0;

    public float Number => Type == DataType.Number ? _number : Int;

    /// <summary>A text counts as 1, like any object.</summary>
    public int Int => Type == DataType.Number ? (int)_number : _object != null ? 1 : _int;

    /// <summary>A text counts as the number that it spells.</summary>
    public int Integer =>
        _object is not string text ? Int
            : int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>
    /// Null for Nil, tables and other objects without a text. The invariant culture keeps the point
    /// in 1.5 whatever the player's locale is.
    /// </summary>
    public string? String => Type switch
    {
        DataType.Boolean => Boolean ? "true" : "false",
        DataType.Number => _number.ToString(CultureInfo.InvariantCulture),
        DataType.Int => _int.ToString(CultureInfo.InvariantCulture),
        DataType.String => (string?)_object,
        _ => null,
    };

    public Table? Table => Type == DataType.Table ? (Table?)_object : null;

    /// <summary>About so many bytes, with all that a table holds.</summary>
    public int Size => 64 + (Type == DataType.String ? 2 * String!.Length : Table?.Size ?? 0);

    public static DynValue NewNil() => new(DataType.Nil);
    public static DynValue NewBoolean(bool value) => new(DataType.Boolean, whole: value ? 1 : 0);
    public static DynValue NewNumber(float value) => new(DataType.Number, number: value);
    /// <summary>
    /// Has a tag of its own so that large numbers stay exact: 16777217 would become 16777216 as a
    /// float. The tags also make the values of 3 and 3f unequal.
    /// </summary>
    public static DynValue NewNumber(int value) => new(DataType.Int, whole: value);
    public static DynValue NewString(string value) => new(DataType.String, value);
    public static DynValue NewTable(Table value) => new(DataType.Table, value);
    public static DynValue NewLightUserData(object value) => new(DataType.LightUserData, value);
    public static DynValue NewFunction(object value) => new(DataType.Function, value);
    public static DynValue NewUserData(object value) => new(DataType.UserData, value);
    public static DynValue NewThread(object value) => new(DataType.Thread, value);

    public static implicit operator DynValue(bool value) => NewBoolean(value);
    public static implicit operator DynValue(float value) => NewNumber(value);
    public static implicit operator DynValue(int value) => NewNumber(value);
    public static implicit operator DynValue(string value) => NewString(value);
    public static implicit operator DynValue(Table value) => NewTable(value);

    /// <summary>A table is copied with all that it holds; the other kinds never change.</summary>
    public DynValue Copy() => Table is { } table ? table.Clone() : this;

    public override string ToString() => Type switch
    {
        DataType.Nil => "<nil>",
        DataType.Table => "<table>",
        _ => String ?? $"<{Type}>",
    };
}
