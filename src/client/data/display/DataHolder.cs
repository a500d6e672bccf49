namespace Tessary.UI.Data;

/// <summary>
/// The records of one kind by id, built when first asked for and kept. Whoever shows one may hold it: what changes is
/// written into it.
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

    public static int[]? SplitParamString(string? str, char separator) => CommonUtil.SplitParamString(str, separator);

    public static void Clear() => datas.Clear();

    /// <summary>Lets the records follow the store.</summary>
    protected static void KeepUpToDate(Action<T> update) => DataHolders.Changed += () =>
    {
        foreach (var record in datas.Values.ToArray()) update(record);
    };
}
