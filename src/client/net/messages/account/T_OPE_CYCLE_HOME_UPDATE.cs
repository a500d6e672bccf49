/*
 * Maps the columns of the home update to fields of OpeCycleHomeUpdate and stores the received row
 * in DataManager. The accessors return refs, so the table reaches the record's own fields and not
 * copies.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("9lmeAUQe")]
public sealed class T_OPE_CYCLE_HOME_UPDATE()
    : RecordTable<T_OPE_CYCLE_HOME_UPDATE, OpeCycleHomeUpdate>(
    Column(P_SERVER_TIME, (ref r) => ref r.ServerTime),
    Column(P_NEXT_CYCLE_TIME, (ref r) => ref r.NextCycleTime),
    Column(P_CYCLE_HOME_MARGIN_SEC, (ref r) => ref r.CycleHomeMarginSec),
    Column(P_NO_READ_MAIL_CNT, (ref r) => ref r.NoReadMailCnt),
    Column(P_LOGIN_BONUS_RECEIVE_FLAG, (ref r) => ref r.LoginBonusReceiveFlag),
    Column(P_ARENA_ATTACKED_FLAG, (ref r) => ref r.ArenaAttackedFlag));

public sealed class OpeCycleHomeUpdateResponse : RecordResponse<T_OPE_CYCLE_HOME_UPDATE, OpeCycleHomeUpdate>
{
    /// <summary>
    /// Replaces the whole stored record, so values of the previous update do not survive.
    /// </summary>
    public override void Receive() => DataManager.Instance.OpeCycleHomeUpdate = Row;
}
