namespace Tessary.Master;

[Table]
public partial struct CampaignShopGroupMst
{
    public int CAMPAIGN_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
