/*
 * Groups that CampaignSpShopMst rows refer to by id.
 */
namespace Tessary.Master;

[Table]
public partial struct CampaignSpShopGroupMst
{
    [Key] public int CAMPAIGN_SP_SHOP_GROUP_ID;
    [Note] public uint NAME;
    public uint crc32;
}
