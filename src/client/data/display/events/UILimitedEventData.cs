namespace Tessary.UI.Data;

/// <summary>A dungeon of a limited event.</summary>
public class UILimitedEventData : UIData
{
    public int eventId;
    public int dungeonId;
    public DateTime startDate;
    public DateTime endDate;
    public string? bannerPath;
}
