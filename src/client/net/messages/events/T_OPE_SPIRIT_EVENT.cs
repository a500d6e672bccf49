using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_SPIRIT_EVENT() : RecordTable<T_OPE_SPIRIT_EVENT, int>(ConnectkeyConst.T_OPE_SPIRIT_EVENT,
    Column(P_SPIRIT_EVENT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int eventID) => Row(eventID);
}
