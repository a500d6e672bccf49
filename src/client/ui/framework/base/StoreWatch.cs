namespace Tessary.UI.Base;

/// <summary>Tells a screen that the player's data have changed since it last showed them.</summary>
public struct StoreWatch
{
    int seen;

    /// <summary>What shows now is up to date.</summary>
    public void Look() => seen = DataManager.Instance.Version;

    /// <summary>Once for all changes since the last look; never before the first one.</summary>
    public bool HasChanged()
    {
        var before = seen;
        var now = DataManager.Instance.Version;
        seen = now;
        return before != now && before != 0;
    }
}
