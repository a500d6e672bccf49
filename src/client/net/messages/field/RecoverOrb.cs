/*
 * Requests recovery of one orb; CreateOperation adds the orb id as the body entry.
 */
using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

public sealed class RecoverOrb(int orbID) : UserRequest(AT_RECOVER_ORB, ATK_RECOVER_ORB, URL_RECOVER_ORB)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_RECOVER_ORB.ClassName(), T_OPE_RECOVER_ORB.GetJson(orbID));
}
