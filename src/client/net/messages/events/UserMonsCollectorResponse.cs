/*
 * Directs the user's collector rows to a dictionary in DataManager, with the collector id as key.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserMonsCollectorResponse : MapResponse<T_USER_MONS_COLLECTOR_INFO, MonsCollectorInfo>
{
    protected override Dictionary<int, MonsCollectorInfo> Target => DataManager.Instance.MonsCollectorInfoList;

    protected override int Key(in MonsCollectorInfo row) => row.MonsCollectorId;
}
