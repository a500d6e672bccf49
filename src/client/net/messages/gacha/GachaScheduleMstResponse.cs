/*
 * Puts the received gacha schedule rows into DataManager's GachaScheduleMstList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class GachaScheduleMstResponse : ListResponse<T_GACHA_SCHEDULE_MST, GachaScheduleMst>
{
    protected override List<GachaScheduleMst> Target => DataManager.Instance.GachaScheduleMstList;
}
