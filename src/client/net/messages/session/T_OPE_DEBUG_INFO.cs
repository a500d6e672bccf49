using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_DEBUG_INFO() : WireTable<T_OPE_DEBUG_INFO>(ConnectkeyConst.T_OPE_DEBUG_INFO, P_DEBUG_ID)
{
    public static JsonKeyValue GetJson(string? debugID) => Row(debugID);
}
