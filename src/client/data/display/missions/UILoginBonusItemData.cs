namespace Tessary.UI.Data;

/// <summary>A day of a login bonus.</summary>
public class UILoginBonusItemData : UIData
{
    public ItemParam ItemParam;
    /// <summary>The item's.</summary>
    public string? Name;
    public int FrameType;
    /// <summary>The player has received it.</summary>
    public bool IsGet;
    /// <summary>The number of the day.</summary>
    public int Index;
}
