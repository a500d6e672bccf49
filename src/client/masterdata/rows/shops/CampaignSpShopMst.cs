namespace Tessary.Master;

[Table]
public partial struct CampaignSpShopMst
{
    public int CAMPAIGN_SP_SHOP_ID;
    public int CAMPAIGN_SP_SHOP_GROUP_ID;
    public uint PRODUCT_ID; // the store's product, as in DiamondMst
    public int DISPORDER;
    public int STOCK_CNT;
    public int STOCK_RESET_DAYS;
    public int SWITCH_INDEX;
    public uint crc32;
}
