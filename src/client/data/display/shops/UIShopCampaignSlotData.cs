namespace Tessary.UI.Data;

/// <summary>A page of products on the shop page.</summary>
public class UIShopCampaignSlotData : UIData
{
    public CampaignType campaignType;
    public int sheduleID;
    /// <summary>Null for a special campaign, as the next one for any other.</summary>
    public UIShopCampaignData[]? datas;
    public UIShopCampaignSpData[]? spDatas;
}
