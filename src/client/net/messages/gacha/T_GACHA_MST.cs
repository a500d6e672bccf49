/*
 * Maps the gachas themselves to GachaMst and puts them into DataManager's GachaMstList.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

/// <summary>
/// Details and schedules refer to a gacha by the same P_GACHA_ID code.
/// </summary>
[Wire("q8ajFZca")]
public sealed class T_GACHA_MST() : RecordTable<T_GACHA_MST, GachaMst>(
    Column(P_GACHA_ID, (ref r) => ref r.GachaId),
    Shown(P_NAME, (ref r) => ref r.Name),
    Column(P_GACHA_TYPE, (ref r) => ref r.GachaType),
    Column(P_DISPORDER, (ref r) => ref r.Disporder),
    Column(P_BANNER_ID, (ref r) => ref r.BannerId),
    Shown(P_CAPTION, (ref r) => ref r.Caption));

public sealed class GachaMstResponse : ListResponse<T_GACHA_MST, GachaMst>
{
    protected override List<GachaMst> Target => DataManager.Instance.GachaMstList;
}
