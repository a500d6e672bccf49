/*
 * Directs campaign SP shop rows to a list apart from the plain campaign one, though both hold
 * UserCampaignShopInfo matched by CampaignShopId.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserCampaignSpShopInfoResponse : ListResponse<T_USER_CAMPAIGN_SP_SHOP_INFO, UserCampaignShopInfo>
{
    protected override List<UserCampaignShopInfo> Target => DataManager.Instance.UserCampaignSpShopInfoList;

    protected override bool IsSame(in UserCampaignShopInfo entry, in UserCampaignShopInfo row) =>
        entry.CampaignShopId == row.CampaignShopId;
}
