/*
 * Keeps the row of the boot reply in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class BootResultResponse : RecordResponse<T_BOOT_RESULT, BootResult>
{
    public override void Receive() => DataManager.Instance.BootResult = Row;
}
