/*
 * Maps the times of the friend cycle, the server's own, the next cycle's and a margin in seconds,
 * to one record in DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("DwviWx6D")]
public sealed class T_OPE_CYCLE_FRIEND_UPDATE()
    : RecordTable<T_OPE_CYCLE_FRIEND_UPDATE, OpeCycleFriendUpdate>(
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_FRIEND_MARGIN_SEC, (ref r) => ref r.CycleFriendMarginSec));

/// <summary>
/// A new row replaces the whole record held before.
/// </summary>
public sealed class OpeCycleFriendUpdateResponse : RecordResponse<T_OPE_CYCLE_FRIEND_UPDATE, OpeCycleFriendUpdate>
{
    public override void Receive() => DataManager.Instance.OpeCycleFriendUpdate = Row;
}
