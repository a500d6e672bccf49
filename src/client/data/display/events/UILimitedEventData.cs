using Tessary.Master;

namespace Tessary.UI.Data;

/// <summary>A dungeon of a limited event.</summary>
public class UILimitedEventData : UIData, IDisposable
{
    public LimitedEventDungeonMst limitedDungeonMst;
    public int eventId;
    public int dungeonId;
    public DateTime startDate;
    public DateTime endDate;
    public string? bannerPath;
    public bool isOpen;
    /// <summary>There is a quest that the player may see.</summary>
    public bool isDispQuest;
    /// <summary>What the list attached. It goes together with the record.</summary>
    public IDisposable? param;

    public UILimitedEventData() => modified = true;

    public void Clear()
    {
        if (empty) return;
        empty = true;
        modified = false;
        Dispose();
    }

    public virtual void Dispose()
    {
        param?.Dispose();
        GC.SuppressFinalize(this);
    }
}
