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
    /// <exception cref="FormatException">A price can't be read: it must not look like a free draw.</exception>
    internal void SetCostAndCycle(string? cost, string? cycle)
    {
        if (!string.IsNullOrEmpty(cost))
        {
            if (Read(cost, UtilityConst.Colon) is not [var type, var id, var quantity, ..])
                throw new FormatException($"The price \"{cost}\" of draw {DetailId} is no item.");
            (BaseCostType, BaseCostId, BaseCostQuantity) = (type, id, quantity);
        }
        CycleTimes = string.IsNullOrEmpty(cycle) ? null : Read(cycle, UtilityConst.Connma);
        CycleCount = CycleTimes?.Length ?? 0;
    }

    static int[] Read(string text, char separator) =>
        Array.ConvertAll(text.Split(separator), static piece => int.Parse(piece, CultureInfo.InvariantCulture));
}
