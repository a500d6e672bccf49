namespace Tessary.UI.Data;

/// <summary>A product of an exchange shop.</summary>
public class UIShopExchangeData : UIData
{
    public record struct FeatureStatus(StatusIndex index, int value);

    public int sheduleID;
    public ShopType shopType;
    /// <summary>Products of schedules with a larger one come first.</summary>
    public int groupOrder;
    /// <summary>What is paid with, and in the next two its id and how much.</summary>
    public CmnItemType catalystItemType;
    public int catalystItemId;
    public int price;
    public int stockResetDays;
    /// <summary>How often the player can still buy it.</summary>
    public int curStock;
    /// <summary>0 for no limit.</summary>
    public int maxStock;
    public DateTime endDate;
    public bool isNoLimitDate;
    /// <summary>What equipment adds, the most important first; null for other items.</summary>
    public FeatureStatus[]? featureStatuses;
    public UIItemData rewardItemData;
    /// <summary>The player hasn't looked at it yet.</summary>
    public bool isNew;
    public int switchIndex;
    public string bannerPath;
    public DateTime closeDate;
    /// <summary>The shop is past its close date.</summary>
    public bool isEventLimit;

    /// <summary>A stock of 0 sets no limit.</summary>
    public bool IsSoldOut => maxStock != 0 && curStock < 1;
}
