using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_TREASURE_HOUSE()
    : RecordTable<T_OPE_TREASURE_HOUSE, int>(ConnectkeyConst.T_OPE_TREASURE_HOUSE,
    Column(P_TREASURE_HOUSE_REWARD_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int rewardId) => Row(rewardId);
}
