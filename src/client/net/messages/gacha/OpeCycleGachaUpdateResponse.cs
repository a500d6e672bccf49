/*
 * Stores the gacha cycle row and hands its ServerTime to SetLastServerTime, so DataManager learns
 * the server's time.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeCycleGachaUpdateResponse : RecordResponse<T_OPE_CYCLE_GACHA_UPDATE, OpeCycleGachaUpdate>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        DataManager.Instance.OpeCycleGachaUpdate = Row;
        DataManager.Instance.SetLastServerTime(Row.ServerTime);
    }
}
