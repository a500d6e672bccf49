using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class MonsCollectorReward(int monsCollectorID, int index)
    : UserRequest(AT_MONS_COLLECTOR_REWARD, ATK_MONS_COLLECTOR_REWARD, URL_MONS_COLLECTOR_REWARD,
        T_OPE_MONS_COLLECTOR.GetRewardJson(monsCollectorID, index));
