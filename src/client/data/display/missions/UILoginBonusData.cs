namespace Tessary.UI.Data;

/// <summary>A login bonus as it runs for some time.</summary>
public class UILoginBonusData : UIData
{
    public int LoginBonusScheduleId;
    public int LoginBonusId;
    public string? Name;
    /// <summary>Empty for none.</summary>
    public string? BannerPath;
    public int UiType;
    public int LineFeedValue;
    public int SortOrder;
    public DateTime StartTime;
    public DateTime EndTime;
    /// <summary>The day that the player received last; 0 for none.</summary>
    public int LastIndex;
    public UILoginBonusItemData[]? Items;
}
