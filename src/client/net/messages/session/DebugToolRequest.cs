using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Has the server run one of its debug commands.</summary>
public sealed class DebugToolRequest() : BaseRequest(AT_DEBUG_ACTION, ATK_DEBUG_ACTION, URL_DEBUG_ACTION)
{
    public static string? DebugID { get; set; }

    protected override void CreateBody()
    {
        AddBody(T_USER_INFO.ClassName(), T_USER_INFO.GetJson());
        AddBody(T_OPE_DEBUG_INFO.ClassName(), T_OPE_DEBUG_INFO.GetJson(DebugID));
    }
}
