/*
 * Maps the times of the gacha cycle, the server's own, the next cycle's and a margin in seconds,
 * to one record in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("uu3Da4rT")]
public sealed class T_OPE_CYCLE_GACHA_UPDATE()
    : RecordTable<T_OPE_CYCLE_GACHA_UPDATE, OpeCycleGachaUpdate>(
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_GACHA_MARGIN_SEC, (ref r) => ref r.CycleGachaMarginSec));

/// <summary>
/// A new row replaces the whole record held before.
/// </summary>
public sealed class OpeCycleGachaUpdateResponse : RecordResponse<T_OPE_CYCLE_GACHA_UPDATE, OpeCycleGachaUpdate>
{
    protected override bool NeedsRow => false;

    public override void Receive() => DataManager.Instance.OpeCycleGachaUpdate = Row;
}
