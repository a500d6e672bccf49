namespace Tessary.UI.Data;

/// <summary>A way to draw from a gacha.</summary>
public struct GachaDetailInfo
{
    public int DetailId;
    public int BaseGachaId;
    /// <summary>What a draw is paid with, and in the next two its id and how much.</summary>
    public int BaseCostType;
    public int BaseCostId;
    public int BaseCostQuantity;
    public int DispOrder;
    public string Caption;
    public int RapidCount;
    public int ExecCount;
    /// <summary>How many <see cref="CycleTimes"/> there are.</summary>
    public int CycleCount;
    /// <summary>The hours of the day at which a free draw comes back; null when there is none.</summary>
    public int[]? CycleTimes;
    public string SwitchForbidden;
    public string SwitchComplete;
    /// <summary>When the player last drew, in seconds since 1970; 0 for never.</summary>
    public long LastAccessDate;
    public int BuyCount;

    /// <param name="cost">Such as "30:0:250".</param>
    /// <param name="cycle">Such as "5,17".</param>
    /// <returns>False when one of them can't be read: the draw must not look free.</returns>
    internal bool SetCostAndCycle(string? cost, string? cycle)
    {
        if (!string.IsNullOrEmpty(cost))
        {
            if (ItemUtil.ReadPrice(cost, $"Draw {DetailId}") is not { } price) return false;
            BaseCostType = (int)price.ItemType;
            BaseCostId = price.ItemId;
            BaseCostQuantity = price.Quantity;
        }
        CycleTimes = CommonUtil.SplitParamString(cycle, UtilityConst.Connma);
        CycleCount = CycleTimes?.Length ?? 0;
        return true;
    }
}
