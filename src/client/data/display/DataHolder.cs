namespace Tessary.UI.Data;

/// <summary>
/// The cache of one kind of display record by id. Records are built when first asked for, kept, and refreshed on their
/// next use once they are marked as modified.
/// </summary>
public class DataHolder<T> where T : UIData, new()
{
    public static readonly Dictionary<int, T> datas = DataHolders.Create<T>();

    /// <summary>Stands for no record; never in the cache.</summary>
    public static readonly T Empty = new() { empty = true };

    /// <summary>Leaves the variable as it is when the id is 0 or unknown.</summary>
    public static bool FindByID(int id, ref T data)
    {
        if (id == 0 || !datas.TryGetValue(id, out var found)) return false;
        data = found;
        return true;
    }

    /// <summary>Marks one record as selected and no other; none when given nothing.</summary>
    public static void Select(T? data)
    {
        var selectedId = data is null || data.empty ? 0 : data.id;
        foreach (var record in datas.Values)
            record.selected = record.id == selectedId;
    }

    public static T[] GetDataArray(bool insertEmpty) => insertEmpty ? [Empty, .. datas.Values] : [.. datas.Values];

    public static int[]? SplitParamString(string? str, char separator) => CommonUtil.SplitParamString(str, separator);

    public static void SetAllDataModified()
    {
        foreach (var record in datas.Values)
            record.modified = true;
    }

    public static void Clear() => datas.Clear();
}
