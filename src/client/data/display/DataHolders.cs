namespace Tessary.UI.Data;

/// <summary>The caches of all kinds of display records.</summary>
public static class DataHolders
{
    /// <summary>The master tables go: whatever refers to them must go, too.</summary>
    internal static event Action? Cleared;

    public static void Clear() => Cleared?.Invoke();

    /// <summary>A new cache, emptied with all others.</summary>
    internal static Dictionary<int, T> Create<T>()
    {
        var datas = new Dictionary<int, T>();
        Cleared += datas.Clear;
        return datas;
    }
}
