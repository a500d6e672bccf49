using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_RECOVER_ORB() : RecordTable<T_OPE_RECOVER_ORB, int>(ConnectkeyConst.T_OPE_RECOVER_ORB,
    Column(P_ORB_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int orbID) => Row(orbID);
}
