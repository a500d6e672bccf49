/*
 * Offers of the campaign shops: each row sells ITEM_INFO for CATALYST and belongs to one
 * CampaignShopGroupMst row.
 */
namespace Tessary.Master;

[Table]
public partial struct CampaignShopMst
{
    [Key] public int CAMPAIGN_SHOP_ID;
    [Row<CampaignShopGroupMst>] public int CAMPAIGN_SHOP_GROUP_ID;
    /// <summary>
    /// May list several items, while event, friend point and red crystal offers hold one.
    /// </summary>
    [Items] public uint ITEM_INFO;
    [Number] public int DISPORDER;
    [Item] public uint CATALYST; // the price
    [Number] public int STOCK_CNT;
    [Number] public int STOCK_RESET_DAYS;
    [Flag(nameof(CAMPAIGN_SHOP_GROUP_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
