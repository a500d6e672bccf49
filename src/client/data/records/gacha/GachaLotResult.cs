/*
 * Carries what a draw yielded, its exchanges and rewards, and the effects to show, all as text.
 */
namespace Tessary.Connect;

public struct GachaLotResult
{
    public string GachaGroupInfo;
    public string GachaGroupDetailInfo;
    public string LotResult;
    public string ExchangeResult;
    public string RewardInfo;
    public string GachaEffectId;
    public string GachaEffectAidResourceInfo;
    public string GachaEffectAdvResourceInfo;
}
