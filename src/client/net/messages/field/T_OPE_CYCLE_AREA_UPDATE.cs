/*
 * Maps the cycle area update to one record of server time, next cycle time and a margin in
 * seconds. NeedsRow is false, and Receive replaces the copy in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("MyaS5CyG")]
public sealed class T_OPE_CYCLE_AREA_UPDATE()
    : RecordTable<T_OPE_CYCLE_AREA_UPDATE, OpeCycleAreaUpdate>(
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_AREA_MARGIN_SEC, (ref r) => ref r.CycleAreaMarginSec));

public sealed class OpeCycleAreaUpdateResponse : RecordResponse<T_OPE_CYCLE_AREA_UPDATE, OpeCycleAreaUpdate>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.OpeCycleAreaUpdate = Row;
}
