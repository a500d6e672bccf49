namespace Tessary.Master;

[Table]
public partial struct CampaignShopMst
{
    public int CAMPAIGN_SHOP_ID;
    public int CAMPAIGN_SHOP_GROUP_ID;
    public uint ITEM_INFO; // item list
    public int DISPORDER;
    public uint CATALYST; // item: the price
    public int STOCK_CNT;
    public int STOCK_RESET_DAYS;
    public int SWITCH_INDEX;
    public uint crc32;
}
