namespace Tessary.UI.Data;

/// <summary>What opens a conquer quest.</summary>
public struct ReleaseCostInfo
{
    public CmnItemType Type;
    public PayType PayType;
    public int CostCount;

    /// <param name="costStr">The three values, as in "30:0:100".</param>
    public ReleaseCostInfo(string? costStr)
    {
        var cost = new PackedText(costStr);
        Type = (CmnItemType)cost.Number(0);
        PayType = (PayType)cost.Number(1);
        CostCount = cost.Number(2);
    }
}
