/*
 * Reads event shop schedules into ShopScheduleMst records and directs them to DataManager's event
 * list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// CloseDate is stored apart from Enddate, so the two can differ. The cache dates have no field and
/// don't reach the record.
/// </summary>
[Wire("ue2CJ8z1")]
public sealed class T_EVENT_SHOP_SCHEDULE_MST()
    : RecordTable<T_EVENT_SHOP_SCHEDULE_MST, ShopScheduleMst>(
    Column(P_EVENT_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_EVENT_SHOP_GROUP_ID, (ref r) => ref r.ShopGroupId),
    Shown(P_ICON_PATH, (ref r) => ref r.IconPath),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_CLOSE_DATE, (ref r) => ref r.CloseDate),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class EventShopScheduleMstResponse : ListResponse<T_EVENT_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.EventShopScheduleMstList;
}
