/*
 * Maps the periods in which a gacha runs, with their pages and message, to GachaScheduleMst and
 * puts them into DataManager's GachaScheduleMstList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// The two cache dates have no field, so a row keeps just the start and end date. Flag turns
/// numbers into bools: a cell of 2 reads as true and is written back as "1", so the number itself
/// is lost.
/// </summary>
[Wire("ZLM9mhgb")]
public sealed class T_GACHA_SCHEDULE_MST()
    : RecordTable<T_GACHA_SCHEDULE_MST, GachaScheduleMst>(
    Column(P_GACHA_SCHEDULE_ID, (ref r) => ref r.GachaScheduleId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_GACHA_ID, (ref r) => ref r.GachaId),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_URL, (ref r) => ref r.Url),
    Column(P_URL_RATE, (ref r) => ref r.UrlRate),
    Shown(P_MESSAGE, (ref r) => ref r.Message),
    Flag(P_DISP_IN_DATE, (ref r) => ref r.DispInDate),
    Flag(P_PATH_FULL, (ref r) => ref r.PathFull),
    Column(P_CACHE_STARTDATE),
    Column(P_CACHE_ENDDATE),
    Column(P_STARTDATE, (ref r) => ref r.Startdate),
    Column(P_ENDDATE, (ref r) => ref r.Enddate))
{
    /// <summary>A flag that every number but 0 sets.</summary>
    static WireColumn<GachaScheduleMst> Flag(string code, RowField<GachaScheduleMst, bool> field) =>
        Column(code, field, cell => JsonKeyValue.ToInt(cell) != 0, flag => flag ? "1" : "0");
}

public sealed class GachaScheduleMstResponse : ListResponse<T_GACHA_SCHEDULE_MST, GachaScheduleMst>
{
    protected override List<GachaScheduleMst> Target => DataManager.Instance.GachaScheduleMstList;
}
