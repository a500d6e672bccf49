/*
 * Stores the friend cycle row and hands its ServerTime to SetLastServerTime, so DataManager learns
 * the server's time.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OpeCycleFriendUpdateResponse : RecordResponse<T_OPE_CYCLE_FRIEND_UPDATE, OpeCycleFriendUpdate>
{
    public override void Receive()
    {
        DataManager.Instance.OpeCycleFriendUpdate = Row;
        DataManager.Instance.SetLastServerTime(Row.ServerTime);
    }
}
