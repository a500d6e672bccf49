namespace Tessary.UI.Data;

/// <summary>What the products of all campaigns have.</summary>
public abstract class UIShopCampaignProduct : UIData
{
    public int scheduleID;
    /// <summary>The player hasn't looked at it yet.</summary>
    public bool isNew;
    public int switchIndex;
    public int price;
    /// <summary>How often the player can still buy it.</summary>
    public int curStock;
    public int maxStock;
    public DateTime endDate;
    /// <summary>When the stock fills up again; only known once the player has bought some.</summary>
    public DateTime stockResetDate;
    public int stockResetDays;
    public string bannerPath;

    /// <summary>A stock of 0 sets no limit.</summary>
    public bool IsSoldOut => maxStock != 0 && curStock < 1;
}
