/*
 * Maps the user's collector rows to records and delivers them to a dictionary in DataManager. Two
 * wire names share the column layout.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("0FUZcjEz"), Wire("l04XhOpA", "_UPDATE")]
public sealed class T_USER_MONS_COLLECTOR_INFO()
    : RecordTable<T_USER_MONS_COLLECTOR_INFO, MonsCollectorInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_MONS_COLLECTOR_ID, (ref r) => ref r.MonsCollectorId),
    Column(P_KNOCKDOWN_INFO, (ref r) => ref r.KnockdownInfo));

public sealed class UserMonsCollectorResponse : MapResponse<T_USER_MONS_COLLECTOR_INFO, MonsCollectorInfo>
{
    protected override Dictionary<int, MonsCollectorInfo> Target => DataManager.Instance.MonsCollectorInfoList;

    /// <summary>
    /// Keying by collector id leaves room for one entry per collector.
    /// </summary>
    protected override int Key(in MonsCollectorInfo row) => row.MonsCollectorId;
}
