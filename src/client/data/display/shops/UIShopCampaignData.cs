using Tessary.Constants.Game;

namespace Tessary.UI.Data;

/// <summary>A product of a campaign, paid with what the player has.</summary>
public class UIShopCampaignData : UIShopCampaignProduct
{
    public CmnItemType catalystItemType;
    public int catalystItemId;
    public SimpleItemData[] rewardItemData;
}
