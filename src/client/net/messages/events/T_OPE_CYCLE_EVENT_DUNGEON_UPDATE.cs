/*
 * Maps the cycle dungeon update, made up of server time, next cycle time and a margin in seconds,
 * to one record. Receive replaces the copy in DataManager with it.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("Qf2b1rqH")]
public sealed class T_OPE_CYCLE_EVENT_DUNGEON_UPDATE()
    : RecordTable<T_OPE_CYCLE_EVENT_DUNGEON_UPDATE, OpeCycleEventDungeonUpdate>(
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_EVENT_DUNGEON_MARGIN_SEC, (ref r) => ref r.CycleEventDungeonMarginSec));

public sealed class OpeCycleEventDungeonUpdateResponse
    : RecordResponse<T_OPE_CYCLE_EVENT_DUNGEON_UPDATE, OpeCycleEventDungeonUpdate>
{
    public override void Receive() => DataManager.Instance.OpeCycleEventDungeonUpdate = Row;
}
