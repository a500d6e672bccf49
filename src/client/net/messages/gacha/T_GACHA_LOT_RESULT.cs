/*
 * Maps the outcome of a draw to GachaLotResult: the groups, the lot and exchange results, the
 * rewards and what the effect needs.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("1KSz8KOr")]
public sealed class T_GACHA_LOT_RESULT()
    : RecordTable<T_GACHA_LOT_RESULT, GachaLotResult>(
    Column(P_GACHA_GROUP_INFO, (ref r) => ref r.GachaGroupInfo),
    Column(P_GACHA_GROUP_DETAIL_INFO, (ref r) => ref r.GachaGroupDetailInfo),
    Column(P_LOT_RESULT, (ref r) => ref r.LotResult),
    Column(P_EXCHANGE_RESULT, (ref r) => ref r.ExchangeResult),
    Column(P_REWARD_INFO, (ref r) => ref r.RewardInfo),
    Column(P_GACHA_EFFECT_ID, (ref r) => ref r.GachaEffectId),
    Column(P_GACHA_EFFECT_AID_RESOURCE_INFO, (ref r) => ref r.GachaEffectAidResourceInfo),
    Column(P_GACHA_EFFECT_ADV_RESOURCE_INFO, (ref r) => ref r.GachaEffectAdvResourceInfo));

/// <summary>
/// One record holds the whole draw, so the next draw's row replaces it; a reader that still needs
/// the old result must take it first.
/// </summary>
public sealed class GachaLotResultResponse : RecordResponse<T_GACHA_LOT_RESULT, GachaLotResult>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.GachaLotResult = Row;
}
