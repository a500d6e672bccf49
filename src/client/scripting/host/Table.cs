/*
 * Keeps a script table as a flat list of pairs and finds them by a linear search. The indexers,
 * Add, GetPair and Remove all go through IndexOf, which compares keys and leaves the values out.
 * Adding under a key that is already there replaces the pair in its place, while a pair without
 * any key goes to the end.
 */
namespace LuaNative;

/// <summary>An entry of a <see cref="Table"/>: under a text, under a number, or under neither.</summary>
public readonly record struct TablePair(string? Key, int numKey, bool IsNumKey, DynValue Value)
{
    public static readonly TablePair Nil = new(null, DynValue.Nil);

    public TablePair(string? key, DynValue value) : this(key, 0, false, value) { }

    public TablePair(int key, DynValue value) : this(null, key, true, value) { }

    public bool IsNil => Key == null;

    public DataType Type => Value.Type;
}

/// <summary>A script's table as the game keeps it: a short list of pairs, in the order in which they came.</summary>
public sealed class Table : IEnumerable<TablePair>
{
    /// <summary>
    /// Add keeps at most one pair for each text or number; pairs without a key may repeat.
    /// </summary>
    readonly List<TablePair> _values = [];

    /// <summary>Set by whatever adds or replaces a value.</summary>
    public bool modified;

    public bool IsValid => _values.Count > 0;

    /// <summary>As <see cref="DynValue.Size"/>.</summary>
    public int Size => _values.Sum(static pair => pair.Value.Size + 2 * (pair.Key?.Length ?? 0));

    public DynValue this[string key]
    {
        get => GetPair(key).Value;
        set => Add(key, value);
    }

    public DynValue this[int key]
    {
        get => GetPair(key).Value;
        set => Add(key, value);
    }

    /// <summary>A table that a script sees as an array.</summary>
    public static Table Of(params IEnumerable<DynValue> values)
    {
        Table table = [];
        foreach (var value in values) table.Add(null, value);
        return table;
    }

    public static Table Of(IEnumerable<int> numbers) => Of(numbers.Select(DynValue.NewNumber));

    /// <summary>Without a key, the value is appended.</summary>
    public void Add(string? key, DynValue value) => Add(new TablePair(key, value));

    public void Add(int key, DynValue value) => Add(new TablePair(key, value));

    public void Add(TablePair pair)
    {
        var index = IndexOf(pair);
        // An equal pair is left alone, so that writing the same value again doesn't set modified.
        if (index >= 0 && _values[index] == pair) return;
        if (index >= 0) _values[index] = pair;
        else _values.Add(pair);
        modified = true;
    }

    /// <summary>
    /// For a missing key this builds a pair that the list doesn't hold, and nothing is removed.
    /// </summary>
    public void Remove(string key) => _values.Remove(GetPair(key) with { Key = key });

    public void Remove(int key) => _values.Remove(GetPair(key) with { numKey = key, IsNumKey = true });

    public TablePair GetPair(string key) => PairLike(new(key, DynValue.Nil));

    public TablePair GetPair(int key) => PairLike(new(key, DynValue.Nil));

    /// <summary>
    /// This is the list itself: a change made through it bypasses the search for duplicates and
    /// modified.
    /// </summary>
    public List<TablePair> GetValueList() => _values;

    /// <summary>
    /// The collection expression passes each pair to Add, so the clone of a table with pairs starts
    /// out as modified.
    /// </summary>
    public Table Clone() => [.. _values.Select(static pair => pair with { Value = pair.Value.Copy() })];

    public List<TablePair>.Enumerator GetEnumerator() => _values.GetEnumerator();

    IEnumerator<TablePair> IEnumerable<TablePair>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// A pair without a key prints its place counted from 1: the second shows as [2], although
    /// GetPair(2) doesn't find it.
    /// </summary>
    public override string ToString() => "{" + string.Join(", ", _values.Select(static (pair, place) =>
        $"{pair.Key ?? $"[{(pair.IsNumKey ? pair.numKey : place + 1)}]"}={pair.Value.Table ?? (object)pair.Value}"))
        + "}";

    /// <summary>
    /// A missing key gives the nil pair, so reading through an indexer yields DynValue.Nil and
    /// doesn't throw.
    /// </summary>
    TablePair PairLike(TablePair wanted) => IndexOf(wanted) is >= 0 and var index ? _values[index] : TablePair.Nil;

    int IndexOf(TablePair wanted)
    {
        if (wanted is { Key: null, IsNumKey: false }) return -1;
        // Giving both sides the same value reduces the record's equality to its key fields.
        for (var i = 0; i < _values.Count; i++)
            if (_values[i] with { Value = wanted.Value } == wanted) return i;
        return -1;
    }
}
