/*
 * Reads arena point shop schedules into ShopScheduleMst records and directs them to DataManager's
 * arena list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The arena-specific schedule and group ids go into the record's general fields, which the other
/// shops' schedule tables fill too.
/// </summary>
[Wire("Y7rd2dQs")]
public sealed class T_ARENA_POINT_SHOP_SCHEDULE_MST()
    : RecordTable<T_ARENA_POINT_SHOP_SCHEDULE_MST, ShopScheduleMst>(
    Column(P_ARENA_POINT_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_ARENA_POINT_SHOP_GROUP_ID, (ref r) => ref r.ShopGroupId),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class ArenaPointShopScheduleMstResponse : ListResponse<T_ARENA_POINT_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.ArenaPointShopScheduleMstList;
}
