/*
 * Directs campaign SP shop schedules to a DataManager list separate from the plain campaign one.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class CampaignSpShopScheduleMstResponse : ListResponse<T_CAMPAIGN_SP_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.CampaignSpShopScheduleMstList;
}
