using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_MUSIC_EVENT() : RecordTable<T_OPE_MUSIC_EVENT, int>(ConnectkeyConst.T_OPE_MUSIC_EVENT,
    Column(P_MUSIC_EVENT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int eventID) => Row(eventID);
}

public sealed class MusicEventUpdateRequest(int eventID)
    : UserRequest(AT_MUSIC_EVENT_UPDATE, ATK_MUSIC_EVENT_UPDATE, URL_MUSIC_EVENT_UPDATE,
        T_OPE_MUSIC_EVENT.GetJson(eventID));
