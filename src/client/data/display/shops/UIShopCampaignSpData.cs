namespace Tessary.UI.Data;

/// <summary>A pack of the premium currency, sold by the device's store.</summary>
public class UIShopCampaignSpData : UIShopCampaignProduct
{
    public string productID;
    /// <summary>What the store calls it.</summary>
    public string productSpecificID;
    public int freeDiamondNum;
    public int payDiamondNum;
    public bool isNoLimitDate;
}
