namespace Tessary.UI.Data;

/// <summary>What it costs to let an outfit carry more skills.</summary>
public struct SkillCostInfo
{
    public CmnItemType Type;
    public int ItemId;
    public int CostCount;

    /// <param name="costInfoStr">As in "40:1234:5".</param>
    public SkillCostInfo(string? costInfoStr)
    {
        var cost = new PackedText(costInfoStr);
        Type = (CmnItemType)cost.Number(0);
        ItemId = cost.Number(1);
        CostCount = cost.Number(2);
    }
}
