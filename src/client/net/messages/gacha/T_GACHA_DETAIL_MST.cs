/*
 * Maps the ways to draw from a gacha, with their costs and limits, to GachaDetailMst and puts them
 * into DataManager's GachaDetailMstList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// P_GACHA_ID ties a detail to its gacha, while P_GACHA_DETAIL_ID is the id that a draw request
/// sends. Name and Caption go through Shown.
/// </summary>
[Wire("kKB4dlNp")]
public sealed class T_GACHA_DETAIL_MST()
    : RecordTable<T_GACHA_DETAIL_MST, GachaDetailMst>(
    Column(P_GACHA_DETAIL_ID, (ref r) => ref r.GachaDetailID),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_GACHA_ID, (ref r) => ref r.GachaID),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Shown(P_CAPTION, (ref r) => ref r.Caption),
    Column(P_COST_BASE_INFO, (ref r) => ref r.CostBaseInfo),
    Column(P_MAX_RAPID_CNT, (ref r) => ref r.MaxRapidCnt),
    Column(P_MAX_EXEC_CNT, (ref r) => ref r.MaxExecCnt),
    Column(P_CYCLE_INFO, (ref r) => ref r.CycleInfo),
    Column(P_SWITCH_FORBIDDEN, (ref r) => ref r.SwitchForbidden),
    Column(P_SWITCH_COMP, (ref r) => ref r.SwitchComp));

public sealed class GachaDetailMstResponse : ListResponse<T_GACHA_DETAIL_MST, GachaDetailMst>
{
    protected override List<GachaDetailMst> Target => DataManager.Instance.GachaDetailMstList;
}
