/*
 * Defines the one-column body for a music event update and the request that sends it. The row type
 * is a plain int, so the column refers to the row itself.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("6v1rxciQ")]
public sealed class T_OPE_MUSIC_EVENT() : RecordTable<T_OPE_MUSIC_EVENT, int>(
    Column(P_MUSIC_EVENT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int eventID) => Row(eventID);
}

[ServerAction("MUSIC_EVENT_UPDATE", "8rs2LQCZ", "QMamiDTty0lizI33", "iC9556jGotTY83NT", Error = "1301")]
public sealed class MusicEventUpdateRequest(int eventID) : UserRequest(T_OPE_MUSIC_EVENT.GetJson(eventID));
