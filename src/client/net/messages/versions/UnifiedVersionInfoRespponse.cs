/*
 * Copies the received unified version record over the one in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UnifiedVersionInfoRespponse : RecordResponse<T_UNIFIED_VERSION_INFO, UnifiedVersionInfo>
{
    public override void Receive() => CopyTo(ref DataManager.Instance.UnifiedVersionInfo);
}
