using Tessary.Constants;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_UPDATE_SWITCH()
    : WireTable<T_OPE_UPDATE_SWITCH>(ConnectkeyConst.T_OPE_UPDATE_SWITCH, P_OPEN_SWITCH_INFO)
{
    public static JsonKeyValue GetJson(List<string> switches) => Row(string.Join(UtilityConst.Connma, switches));
}
