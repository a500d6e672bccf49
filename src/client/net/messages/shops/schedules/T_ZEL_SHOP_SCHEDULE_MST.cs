/*
 * Reads zel shop schedules into ShopScheduleMst records and directs them to DataManager's zel
 * list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// No icon path is bound, so that field isn't filled from this table, and the cache dates are named
/// but not kept.
/// </summary>
[Wire("pUkswb0y")]
public sealed class T_ZEL_SHOP_SCHEDULE_MST()
    : RecordTable<T_ZEL_SHOP_SCHEDULE_MST, ShopScheduleMst>(
    Column(P_ZEL_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_ZEL_SHOP_GROUP_ID, (ref r) => ref r.ShopGroupId),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class ZelShopScheduleMstResponse : ListResponse<T_ZEL_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.ZelShopScheduleMstList;
}
