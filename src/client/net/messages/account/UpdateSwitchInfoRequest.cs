using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Tells the server which switches the player has reached.</summary>
public sealed class UpdateSwitchInfoRequest(List<string> str)
    : UserRequest(AT_UPDATE_SWITCH_INFO, ATK_UPDATE_SWITCH_INFO, URL_UPDATE_SWITCH_INFO)
{
    protected override void CreateOperation() =>
        AddBody(T_OPE_UPDATE_SWITCH.ClassName(), T_OPE_UPDATE_SWITCH.GetJson(str));
}
