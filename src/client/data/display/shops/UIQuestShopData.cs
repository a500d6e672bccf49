namespace Tessary.UI.Data;

/// <summary>A product of a dungeon's shop, paid in zel.</summary>
public class UIQuestShopData : UIData
{
    public record struct FeatureStatus(StatusIndex index, int value);

    public int dungeonShopID;
    public CmnItemType type;
    public int itemID;
    public EquipType equipType;
    /// <summary>Of materials and important items.</summary>
    public int subCategory;
    public string? explain;
    public int price;
    public bool isSoldOut;
    /// <summary>What equipment adds, the most important first; null for what no shop sells.</summary>
    public FeatureStatus[]? status;

    public void Clear() => empty = true;
}
