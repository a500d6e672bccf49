/*
 * Stores the received home update row in DataManager, then hands its server time to
 * SetLastServerTime.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeCycleHomeUpdateResponse : RecordResponse<T_OPE_CYCLE_HOME_UPDATE, OpeCycleHomeUpdate>
{
    public override void Receive()
    {
        DataManager.Instance.OpeCycleHomeUpdate = Row;
        DataManager.Instance.SetLastServerTime(Row.ServerTime);
    }
}
