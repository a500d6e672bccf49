/*
 * Campaign offers sold as store products: PRODUCT_ID takes the place that CATALYST has in the
 * item-priced shops.
 */
namespace Tessary.Master;

[Table]
public partial struct CampaignSpShopMst
{
    [Key] public int CAMPAIGN_SP_SHOP_ID;
    [Row<CampaignSpShopGroupMst>] public int CAMPAIGN_SP_SHOP_GROUP_ID;
    [Code] public uint PRODUCT_ID; // the store's product, as in DiamondMst
    [Number] public int DISPORDER;
    [Number] public int STOCK_CNT;
    [Number] public int STOCK_RESET_DAYS;
    /// <summary>
    /// Read together with the group id that the attribute names.
    /// </summary>
    [Flag(nameof(CAMPAIGN_SP_SHOP_GROUP_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
