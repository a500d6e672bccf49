using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_DEBUG_INFO() : WireTable<T_OPE_DEBUG_INFO>(ConnectkeyConst.T_OPE_DEBUG_INFO, P_DEBUG_ID)
{
    public static JsonKeyValue GetJson(string? debugID) => Row(debugID);
}

public sealed class DebugToolResponse : IgnoredResponse<T_OPE_DEBUG_INFO>;

/// <summary>Has the server run one of its debug commands.</summary>
public sealed class DebugToolRequest(string debugID)
    : UserRequest(AT_DEBUG_ACTION, ATK_DEBUG_ACTION, URL_DEBUG_ACTION, T_OPE_DEBUG_INFO.GetJson(debugID));
