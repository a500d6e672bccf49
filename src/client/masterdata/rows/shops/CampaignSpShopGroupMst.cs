namespace Tessary.Master;

[Table]
public partial struct CampaignSpShopGroupMst
{
    public int CAMPAIGN_SP_SHOP_GROUP_ID;
    public uint NAME;
    public uint crc32;
}
