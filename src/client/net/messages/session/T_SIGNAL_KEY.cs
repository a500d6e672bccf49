/*
 * Reads the signal key into DataManager and builds the row that sends the stored key back, so a
 * reply has to be received before GetJson has that key to give.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("6skpUL6G")]
public sealed class T_SIGNAL_KEY() : RecordTable<T_SIGNAL_KEY, SignalKey>(
    Column(P_KEY, (ref r) => ref r.Key))
{
    public static JsonKeyValue GetJson() => Row(DataManager.Instance.SignalKey);
}

public sealed class SignalKeyResponse : RecordResponse<T_SIGNAL_KEY, SignalKey>
{
    public override void Receive() => DataManager.Instance.SignalKey = Row.Key;
}
