/*
 * Directs campaign shop schedules to their own DataManager list of ShopScheduleMst records.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class CampaignShopScheduleMstResponse : ListResponse<T_CAMPAIGN_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.CampaignShopScheduleMstList;
}
