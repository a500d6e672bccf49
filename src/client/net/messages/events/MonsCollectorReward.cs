using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class MonsCollectorReward(int monsCollectorID, int index)
    : UserRequest(AT_MONS_COLLECTOR_REWARD, ATK_MONS_COLLECTOR_REWARD, URL_MONS_COLLECTOR_REWARD)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_MONS_COLLECTOR.ClassName(), T_OPE_MONS_COLLECTOR.GetRewardJson(monsCollectorID, index));
}
