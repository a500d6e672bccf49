using System.Collections;
using System.Runtime.InteropServices;

namespace Vantrel.Server.Players;

/// <summary>A table whose rows each have an id of their own.</summary>
public sealed class Records<TTable, TRow>(RowField<TRow, int> id)
    : PlayerTable(RecordTable<TTable, TRow>.ClassName()), IReadOnlyCollection<TRow>
    where TTable : RecordTable<TTable, TRow>, new()
    where TRow : new()
{
    readonly List<TRow> rows = [];

    public int Count => rows.Count;

    /// <summary>
    /// The row with that id; a blank one is made when there is none. Valid until another row comes or goes.
    /// </summary>
    public ref TRow this[int key]
    {
        get
        {
            var index = IndexOf(key);
            if (index < 0)
            {
                var row = RecordTable<TTable, TRow>.Blank();
                id(ref row) = key;
                index = rows.Count;
                rows.Add(row);
            }
            return ref CollectionsMarshal.AsSpan(rows)[index];
        }
    }

    public bool Has(int key) => IndexOf(key) >= 0;

    /// <summary>A row that a request names as the player's: without it the request is refused.</summary>
    public ref TRow Owned(int key)
    {
        if (!Has(key)) throw Refusal.Unknown;
        return ref this[key];
    }

    /// <summary>A blank row for what the player gets only once: a second time the request is refused.</summary>
    public ref TRow Acquire(int key)
    {
        if (Has(key)) throw Refusal.NotNow;
        return ref this[key];
    }

    public void Add(TRow row) => this[id(ref row)] = row;

    public void Remove(int key) => rows.RemoveAll(row => id(ref row) == key);

    public void Clear() => rows.Clear();

    public override JsonKeyValue Write() => RecordTable<TTable, TRow>.Write(rows);

    public override void Read(JsonKeyValue table)
    {
        rows.Clear();
        rows.AddRange(RecordTable<TTable, TRow>.Read(table));
    }

    public IEnumerator<TRow> GetEnumerator() => rows.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => rows.GetEnumerator();

    int IndexOf(int key)
    {
        var all = CollectionsMarshal.AsSpan(rows);
        for (var i = 0; i < all.Length; i++)
            if (id(ref all[i]) == key) return i;
        return -1;
    }
}
