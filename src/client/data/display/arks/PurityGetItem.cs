namespace Tessary.UI.Data;

/// <summary>The item for an ark that has become pure.</summary>
public struct PurityGetItem
{
    public CmnItemType Type;
    public int ItemId;
    public int Count;

    /// <param name="costInfoStr">Such as "41:1001:5". What follows a piece that is no number counts as 0.</param>
    public PurityGetItem(string? costInfoStr)
    {
        var item = new PackedText(costInfoStr);
        if (!item.TryNumber(0, out var type)) return;
        Type = (CmnItemType)type;
        if (item.TryNumber(1, out ItemId)) item.TryNumber(2, out Count);
    }
}
