using Tessary.Master;
using KeyIndex = System.Collections.Generic.Dictionary<
    int, System.Collections.Generic.List<Tessary.Util.SecondaryKeyEntry>>;

namespace Tessary.Util;

/// <summary>
/// The way to the master tables. A row that does not exist reads as the zero row, a list of rows as an empty one;
/// lists are new ones, in the order of the sheet. Main thread only.
/// </summary>
public static partial class MasterUtil
{
    static readonly Dictionary<uint, KeyIndex> secondaryKeyEntryDict = [];

    static MasterUtil() => MasterManager.Changed += ClearCache;

    /// <summary>A table that the current load lacks answers like an empty one.</summary>
    public static Accessor<T> GetAccessor<T>(Type type, uint crc) where T : unmanaged => Table<T>(crc);

    public static void ClearCache() => secondaryKeyEntryDict.Clear();

    public static KeyIndex GetSecondaryKeyEntryDict(uint crc) =>
        secondaryKeyEntryDict.TryGetValue(crc, out var index) ? index : [];

    public static void SetSecondaryKeyEntryDict(uint crc, KeyIndex dict) => secondaryKeyEntryDict[crc] = dict;

    /// <param name="silently">Has no effect.</param>
    public static bool GetMst<T>(Accessor<T> accessor, int ID, out T mst, bool silently = false)
        where T : unmanaged => accessor.FindInt32(ID, out mst) >= 0;

    public static bool GetMst<T>(Accessor<T> accessor, string ID, out T mst) where T : unmanaged =>
        accessor.FindString(ID, out mst) >= 0;

    /// <summary>Only the low 16 bits of <paramref name="secondaryID"/> count.</summary>
    public static bool GetMstByCompositID<T>(Accessor<T> accessor, int primaryID, int secondaryID, out T mst)
        where T : unmanaged => accessor.FindCompositeKey((uint)primaryID, (ushort)secondaryID, out mst) >= 0;

    public static T[] GetMstArray<T>(Accessor<T> accessor) where T : unmanaged
    {
        var rows = new T[accessor.NumOfRows];
        for (var i = 0; i < rows.Length; i++)
            accessor.GetRow(i, out rows[i]);
        return rows;
    }

    /// <summary>Calls back in any case, with the zero row when there is none.</summary>
    public static object? GetMstCallback<T>(
        Accessor<T> accessor, int ID, MstCallback<T, Accessor<T>, object?> callback, object? data) where T : unmanaged
    {
        GetMst(accessor, ID, out var row);
        return callback(row, accessor, data);
    }

    /// <summary>False, and no call, when there is no such row.</summary>
    public static bool GetMstDelegate<T>(Type type, uint crc, int ID, Action<Accessor<T>, T> delegator)
        where T : unmanaged
    {
        var accessor = Table<T>(crc);
        if (!GetMst(accessor, ID, out var row)) return false;
        delegator(accessor, row);
        return true;
    }

    /// <summary>
    /// Finds an item and its explanation, both by the item's id. False, and no call, when there is no such item; the
    /// explanation's accessor is null when only that is missing.
    /// </summary>
    public static bool GetItemMstWithDelegate<TItem, TExplain>(
        int id, uint crcMst, Type typeMst, uint crcExp, Type typeExp,
        Action<int, TItem, TExplain, Accessor<TItem>, Accessor<TExplain>?> delegator)
        where TItem : unmanaged where TExplain : unmanaged
    {
        var items = Table<TItem>(crcMst);
        if (!GetMst(items, id, out var item)) return false;

        var explanations = Table<TExplain>(crcExp);
        var explained = GetMst(explanations, id, out var explanation);
        delegator(id, item, explanation, items, explained ? explanations : null);
        return true;
    }

    /// <summary>All rows whose primary column is the id. Only the first call for a sheet scans it.</summary>
    public static List<T> GetSomeoneMstList<T>(
        int id, uint crc32, Func<Accessor<T>> accessorGetter, Func<T, int> primaryGetter, Func<T, int> secondaryGetter)
        where T : unmanaged
    {
        var accessor = accessorGetter();
        var index = GetSecondaryKeyEntryDict(crc32);
        if (index.Count == 0) index = BuildIndex(crc32, accessor, primaryGetter, secondaryGetter);
        return RowsAt(index, id, accessor);
    }

    static Accessor<T> Table<T>(uint crc) where T : unmanaged =>
        MasterManager.Instance is { HasCurrent: true } masters && masters.Current.GetAccessor<T>(crc) is { } table
            ? table
            : Accessor<T>.Empty;

    /// <param name="secondary">Without it, the rows of a primary value are numbered from 0.</param>
    static KeyIndex BuildIndex<T>(uint crc, Accessor<T> accessor, Func<T, int> primary, Func<T, int>? secondary = null)
        where T : unmanaged
    {
        var index = new KeyIndex();
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            var key = primary(row);
            if (!index.TryGetValue(key, out var entries)) index[key] = entries = [];
            entries.Add(new SecondaryKeyEntry(i, secondary == null ? entries.Count : secondary(row)));
        }
        SetSecondaryKeyEntryDict(crc, index);
        return index;
    }

    static List<T> RowsAt<T>(KeyIndex index, int id, Accessor<T> accessor) where T : unmanaged
    {
        if (!index.TryGetValue(id, out var entries)) return [];
        var rows = new List<T>(entries.Count);
        foreach (var entry in entries)
            rows.Add(accessor.GetRow(entry.index));
        return rows;
    }

    static T RowOf<T>(Accessor<T> accessor, int id) where T : unmanaged
    {
        GetMst(accessor, id, out var row);
        return row;
    }

    static T RowOf<T>(Accessor<T> accessor, string key) where T : unmanaged
    {
        GetMst(accessor, key, out var row);
        return row;
    }

    static T RowOf<T>(Accessor<T> accessor, int primary, int secondary) where T : unmanaged
    {
        GetMstByCompositID(accessor, primary, secondary, out var row);
        return row;
    }

    static List<T> ListOf<T>(Accessor<T> accessor) where T : unmanaged
    {
        var rows = new List<T>(accessor.NumOfRows);
        for (var i = 0; i < accessor.NumOfRows; i++)
            rows.Add(accessor.GetRow(i));
        return rows;
    }

    static List<T> ListOf<T>(Accessor<T> accessor, int value, Func<T, int> column) where T : unmanaged
    {
        var rows = new List<T>();
        for (var i = 0; i < accessor.NumOfRows; i++)
        {
            accessor.GetRow(i, out var row);
            if (column(row) == value) rows.Add(row);
        }
        return rows;
    }
}

/// <summary>Where a row stands that an index found by a column other than the key.</summary>
public readonly record struct SecondaryKeyEntry(int index, int secondaryPK);

/// <summary>Receives a row, its accessor and what the caller wants along.</summary>
public delegate object? MstCallback<in TRow, in TAccessor, in TData>(TRow row, TAccessor accessor, TData data);
