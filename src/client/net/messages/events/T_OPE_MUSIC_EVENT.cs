using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_MUSIC_EVENT() : RecordTable<T_OPE_MUSIC_EVENT, int>(ConnectkeyConst.T_OPE_MUSIC_EVENT,
    Column(P_MUSIC_EVENT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int eventID) => Row(eventID);
}
