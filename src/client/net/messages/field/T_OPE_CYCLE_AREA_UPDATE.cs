using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_CYCLE_AREA_UPDATE()
    : RecordTable<T_OPE_CYCLE_AREA_UPDATE, OpeCycleAreaUpdate>(ConnectkeyConst.T_OPE_CYCLE_AREA_UPDATE,
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_AREA_MARGIN_SEC, (ref r) => ref r.CycleAreaMarginSec));
