using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_SPIRIT_EVENT() : RecordTable<T_OPE_SPIRIT_EVENT, int>(ConnectkeyConst.T_OPE_SPIRIT_EVENT,
    Column(P_SPIRIT_EVENT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int eventID) => Row(eventID);
}

public sealed class SpiritEventUpdateRequest(int eventID)
    : UserRequest(AT_SPIRIT_EVENT_UPDATE, ATK_SPIRIT_EVENT_UPDATE, URL_SPIRIT_EVENT_UPDATE,
        T_OPE_SPIRIT_EVENT.GetJson(eventID));
