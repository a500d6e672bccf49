/*
 * Puts the received gacha rows into DataManager's GachaMstList.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class GachaMstResponse : ListResponse<T_GACHA_MST, GachaMst>
{
    protected override List<GachaMst> Target => DataManager.Instance.GachaMstList;
}
