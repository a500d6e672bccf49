/*
 * Directs red crystal shop schedules to their own DataManager list of ShopScheduleMst records.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class RedCrystalShopScheduleMstResponse : ListResponse<T_RED_CRYSTAL_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.RedCrystalShopScheduleMstList;
}
