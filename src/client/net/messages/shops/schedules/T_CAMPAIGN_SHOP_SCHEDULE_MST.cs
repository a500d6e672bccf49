/*
 * Reads campaign shop schedules into ShopScheduleMst records and directs them to DataManager's
 * campaign list.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The two cache date columns are declared without a field, so their values aren't kept; only the
/// plain start and end dates reach the record.
/// </summary>
[Wire("QHGYdm1t")]
public sealed class T_CAMPAIGN_SHOP_SCHEDULE_MST()
    : RecordTable<T_CAMPAIGN_SHOP_SCHEDULE_MST, ShopScheduleMst>(
    Column(P_CAMPAIGN_SHOP_SCHEDULE_ID, (ref r) => ref r.ShopScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_CAMPAIGN_SHOP_GROUP_ID, (ref r) => ref r.ShopGroupId),
    Column(P_ICON_PATH, (ref r) => ref r.IconPath),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate));

public sealed class CampaignShopScheduleMstResponse : ListResponse<T_CAMPAIGN_SHOP_SCHEDULE_MST, ShopScheduleMst>
{
    protected override List<ShopScheduleMst> Target => DataManager.Instance.CampaignShopScheduleMstList;
}
