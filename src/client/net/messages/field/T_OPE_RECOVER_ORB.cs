/*
 * Defines the one-column body for recovering an orb and the request that sends it. The orb id is
 * the whole row.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("ddkrmq5P")]
public sealed class T_OPE_RECOVER_ORB() : RecordTable<T_OPE_RECOVER_ORB, int>(
    Column(P_ORB_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int orbID) => Row(orbID);
}

[ServerAction("RECOVER_ORB", "r5Rt76HY", "mPA4jDYHEBizAzE3", "vM4jpEVZIn5EvVfI", Error = "0307")]
public sealed class RecoverOrb(int orbID) : UserRequest(T_OPE_RECOVER_ORB.GetJson(orbID));
