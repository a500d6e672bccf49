/*
 * Groups of campaign shop offers; CampaignShopMst rows refer to them by id.
 */
namespace Tessary.Master;

[Table]
public partial struct CampaignShopGroupMst
{
    [Key] public int CAMPAIGN_SHOP_GROUP_ID;
    [Note] public uint NAME;
    /// <summary>
    /// The row's checksum, which DeepValidation can test.
    /// </summary>
    public uint crc32;
}
