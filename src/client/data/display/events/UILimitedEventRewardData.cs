namespace Tessary.UI.Data;

/// <summary>A reward for the points that a player has gathered in a limited event.</summary>
public class UILimitedEventRewardData : UIData
{
    public int LimitedEventRewardId;
    public int LimitedEventId;
    public int SortOrder;
    /// <summary>It takes more than these.</summary>
    public int NeedPoint;
    public string? RewardInfo;
    public bool IsClear;
    public bool IsReceive;
}
