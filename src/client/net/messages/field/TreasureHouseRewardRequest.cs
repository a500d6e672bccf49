/*
 * Asks for the reward of a treasure house, with its id as the value of a T_OPE_TREASURE_HOUSE
 * body.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class TreasureHouseRewardRequest(int id)
    : UserRequest(AT_TREASURE_HOUSE_REWARD, ATK_TREASURE_HOUSE_REWARD, URL_TREASURE_HOUSE_REWARD)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_TREASURE_HOUSE.ClassName(), T_OPE_TREASURE_HOUSE.GetJson(id));
}
