/*
 * Defines the one-column body for claiming a treasure house reward and the request that sends it.
 * The reward id is the whole row.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("djYfDbw8")]
public sealed class T_OPE_TREASURE_HOUSE()
    : RecordTable<T_OPE_TREASURE_HOUSE, int>(
    Column(P_TREASURE_HOUSE_REWARD_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int rewardId) => Row(rewardId);
}

[ServerAction("TREASURE_HOUSE_REWARD", "Co5Be43z", "0KfLuZXslf34WX7W", "BRuCRQm4IoJpFh6p", Error = "1305")]
public sealed class TreasureHouseRewardRequest(int id) : UserRequest(T_OPE_TREASURE_HOUSE.GetJson(id));
