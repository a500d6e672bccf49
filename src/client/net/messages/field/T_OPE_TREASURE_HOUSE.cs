using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_TREASURE_HOUSE()
    : RecordTable<T_OPE_TREASURE_HOUSE, int>(ConnectkeyConst.T_OPE_TREASURE_HOUSE,
    Column(P_TREASURE_HOUSE_REWARD_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int rewardId) => Row(rewardId);
}

public sealed class TreasureHouseRewardRequest(int id)
    : UserRequest(AT_TREASURE_HOUSE_REWARD, ATK_TREASURE_HOUSE_REWARD, URL_TREASURE_HOUSE_REWARD,
        T_OPE_TREASURE_HOUSE.GetJson(id));
