namespace Tessary.UI.Data;

/// <summary>The caches of all kinds of display records.</summary>
public static class DataHolders
{
    /// <summary>The master tables go: whatever refers to them must go, too.</summary>
    internal static event Action? Cleared;

    public static void Clear() => Cleared?.Invoke();

    /// <summary>What the player owns may have changed: its records are read anew on their next use.</summary>
    public static void SetPossessionsModified()
    {
        DataHolder<UIArkData>.SetAllDataModified();
        DataHolder<UIItemData>.SetAllDataModified();
        DataHolder<UIUnitData>.SetAllDataModified();
    }

    /// <summary>A new cache, emptied with all others.</summary>
    internal static Dictionary<int, T> Create<T>()
    {
        var datas = new Dictionary<int, T>();
        Cleared += datas.Clear;
        return datas;
    }
}
