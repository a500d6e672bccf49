using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_RECOVER_ORB() : RecordTable<T_OPE_RECOVER_ORB, int>(ConnectkeyConst.T_OPE_RECOVER_ORB,
    Column(P_ORB_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int orbID) => Row(orbID);
}

public sealed class RecoverOrb(int orbID)
    : UserRequest(AT_RECOVER_ORB, ATK_RECOVER_ORB, URL_RECOVER_ORB, T_OPE_RECOVER_ORB.GetJson(orbID));
