using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Has the server run one of its debug commands.</summary>
public sealed class DebugToolRequest() : UserRequest(AT_DEBUG_ACTION, ATK_DEBUG_ACTION, URL_DEBUG_ACTION)
{
    public static string? DebugID { get; set; }

    protected override void CreateOperation() =>
        AddBody(T_OPE_DEBUG_INFO.ClassName(), T_OPE_DEBUG_INFO.GetJson(DebugID));
}
