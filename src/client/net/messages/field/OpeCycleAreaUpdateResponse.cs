/*
 * Stores the cycle area row in DataManager, then passes its server time to SetLastServerTime;
 * NeedsRow is turned off.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeCycleAreaUpdateResponse : RecordResponse<T_OPE_CYCLE_AREA_UPDATE, OpeCycleAreaUpdate>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        DataManager.Instance.OpeCycleAreaUpdate = Row;
        DataManager.Instance.SetLastServerTime(Row.ServerTime);
    }
}
