/*
 * Keeps the transfer id data of a reply in DataManager.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeDeviceResponse : RecordResponse<T_OPE_DEVICE, OpeDevice>
{
    public override void Receive() => DataManager.Instance.OpeDevice = Row;
}
