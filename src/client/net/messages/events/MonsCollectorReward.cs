/*
 * Requests a collector reward, picked out by the collector's id and an index.
 */
namespace Tessary.Connect;

[ServerAction("MONS_COLLECTOR_REWARD", "NtR8SuM2", "vZwnvjNserGY3CFA", "s4LtdeL7labuHSfw", Error = "1304")]
public sealed class MonsCollectorReward(int monsCollectorID, int index)
    : UserRequest(T_OPE_MONS_COLLECTOR.GetRewardJson(monsCollectorID, index));
