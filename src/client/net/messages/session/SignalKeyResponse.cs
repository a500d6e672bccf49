/*
 * Unwraps the key from its row and keeps it in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class SignalKeyResponse : RecordResponse<T_SIGNAL_KEY, SignalKey>
{
    public override void Receive() => DataManager.Instance.SignalKey = Row.Key;
}
