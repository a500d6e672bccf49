/*
 * Directs arena point shop schedules to their own DataManager list of ShopScheduleMst records.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class ArenaPointShopScheduleMstResponse : ListResponse<T_ARENA_POINT_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.ArenaPointShopScheduleMstList;
}
