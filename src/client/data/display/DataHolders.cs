namespace Tessary.UI.Data;

/// <summary>The records of all that screens show. They follow the store by themselves.</summary>
public static class DataHolders
{
    static int readAt;

    /// <summary>The master tables go: whatever refers to them must go, too.</summary>
    internal static event Action? Cleared;

    /// <summary>What the player owns may have changed: the records that there are take it over.</summary>
    internal static event Action? Changed;

    public static void Clear()
    {
        Cleared?.Invoke();
        DataManager.Instance.OnEdited();
    }

    /// <summary>Brings all records up to date, if the store has changed since they were read.</summary>
    public static void Follow()
    {
        var version = DataManager.Instance.Version;
        if (readAt == version) return;
        readAt = version;
        Changed?.Invoke();
    }

    /// <summary>A new cache, emptied with all others.</summary>
    internal static Dictionary<TKey, T> Create<TKey, T>() where TKey : notnull
    {
        var datas = new Dictionary<TKey, T>();
        Cleared += datas.Clear;
        return datas;
    }

    internal static Dictionary<int, T> Create<T>() => Create<int, T>();
}
