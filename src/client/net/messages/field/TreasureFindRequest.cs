/*
 * Tells the server which treasure was found, with treasureId as the value of a T_OPE_TREASURE
 * body.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class TreasureFindRequest(int treasureId)
    : UserRequest(AT_TREASURE_FIND, ATK_TREASURE_FIND, URL_TREASURE_FIND)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_TREASURE.ClassName(), T_OPE_TREASURE.GetJson(treasureId));
}
