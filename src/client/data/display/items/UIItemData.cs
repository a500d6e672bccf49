using Tessary.Constants.Game;

namespace Tessary.UI.Data;

/// <summary>An item as screens show it.</summary>
public partial class UIItemData : UIData
{
    public CmnItemType itemType;
    public ItemCategory category;
    /// <summary>The kind of equipment or material; −1 for other items.</summary>
    public int subType;
    /// <summary>Of materials and important items.</summary>
    public int subCategory;
    public bool canSell;
    /// <summary>In zel.</summary>
    public int zelSell;
    public int possession;
    /// <summary>−1 for items without one.</summary>
    public int rarity;
    /// <summary>The player hasn't looked at it yet.</summary>
    public bool isNew;
    /// <summary>What equipment adds to each parameter, by <see cref="StatusIndex"/>.</summary>
    public int[]? equipParams;
    /// <summary>From fire to darkness, in percent.</summary>
    public int[]? resistElms;
    /// <summary>From poison to silence, in percent.</summary>
    public int[]? resistStats;
}
