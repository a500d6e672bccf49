/*
 * Directs the user's campaign shop rows to their DataManager list, matching entries by campaign
 * shop id whatever their schedule or purchase count.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserCampaignShopInfoResponse : ListResponse<T_USER_CAMPAIGN_SHOP_INFO, UserCampaignShopInfo>
{
    protected override List<UserCampaignShopInfo> Target => DataManager.Instance.UserCampaignShopInfoList;

    protected override bool IsSame(in UserCampaignShopInfo entry, in UserCampaignShopInfo row) =>
        entry.CampaignShopId == row.CampaignShopId;
}
