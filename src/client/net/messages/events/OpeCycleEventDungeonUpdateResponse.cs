/*
 * Stores the cycle dungeon row in DataManager, then passes that row's server time to
 * SetLastServerTime.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeCycleEventDungeonUpdateResponse
    : RecordResponse<T_OPE_CYCLE_EVENT_DUNGEON_UPDATE, OpeCycleEventDungeonUpdate>
{
    public override void Receive()
    {
        DataManager.Instance.OpeCycleEventDungeonUpdate = Row;
        DataManager.Instance.SetLastServerTime(Row.ServerTime);
    }
}
