/*
 * Carries a debug command's id to the server. DebugToolRequest wraps the id in a one-column row,
 * and a reply with the same table is left to IgnoredResponse.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("Xxj5CB1E")]
public sealed class T_OPE_DEBUG_INFO() : WireTable<T_OPE_DEBUG_INFO>(P_DEBUG_ID)
{
    public static JsonKeyValue GetJson(string? debugID) => Row(debugID);
}

[PassedOver]
public sealed class DebugToolResponse : IgnoredResponse<T_OPE_DEBUG_INFO>;

/// <summary>Has the server run one of its debug commands.</summary>
[ServerAction("DEBUG_ACTION", "T2BWzYy8", "CfY53tHRclfhRS7g", "z4HyKxDyYvpcDDl1")]
public sealed class DebugToolRequest(string debugID) : UserRequest(T_OPE_DEBUG_INFO.GetJson(debugID));
