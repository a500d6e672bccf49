/*
 * Defines the one-column body for a spirit event update and its request. With a plain int as the
 * row, the column accessor returns the row itself.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("7B66850e")]
public sealed class T_OPE_SPIRIT_EVENT() : RecordTable<T_OPE_SPIRIT_EVENT, int>(
    Column(P_SPIRIT_EVENT_ID, (ref r) => ref r))
{
    public static JsonKeyValue GetJson(int eventID) => Row(eventID);
}

[ServerAction("SPIRIT_EVENT_UPDATE", "dsSf5a38", "LG9l9L2v6DCjBnUy", "yZ5AByFBN2Chedms", Error = "1302")]
public sealed class SpiritEventUpdateRequest(int eventID) : UserRequest(T_OPE_SPIRIT_EVENT.GetJson(eventID));
