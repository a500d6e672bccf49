/*
 * Puts the received gacha detail rows into DataManager's GachaDetailMstList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class GachaDetailMstResponse : ListResponse<T_GACHA_DETAIL_MST, GachaDetailMst>
{
    protected override List<GachaDetailMst> Target => DataManager.Instance.GachaDetailMstList;
}
