/*
 * Directs event shop schedules to their own DataManager list of ShopScheduleMst records.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class EventShopScheduleMstResponse : ListResponse<T_EVENT_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.EventShopScheduleMstList;
}
