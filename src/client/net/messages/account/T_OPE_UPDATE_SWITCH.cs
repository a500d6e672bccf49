using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_UPDATE_SWITCH()
    : WireTable<T_OPE_UPDATE_SWITCH>(ConnectkeyConst.T_OPE_UPDATE_SWITCH, P_OPEN_SWITCH_INFO)
{
    public static JsonKeyValue GetJson(IEnumerable<string> switches) => Row(string.Join(UtilityConst.Connma, switches));
}

/// <summary>Tells the server which switches the player has reached.</summary>
public sealed class UpdateSwitchInfoRequest(IEnumerable<string> switches)
    : UserRequest(AT_UPDATE_SWITCH_INFO, ATK_UPDATE_SWITCH_INFO, URL_UPDATE_SWITCH_INFO,
        T_OPE_UPDATE_SWITCH.GetJson(switches));
