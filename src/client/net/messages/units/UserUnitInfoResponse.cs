/*
 * Names the stored unit dictionary as the target, with UnitID as each row's key.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserUnitInfoResponse : MapResponse<T_USER_UNIT_INFO, UnitInfo>
{
    protected override Dictionary<int, UnitInfo> Target => DataManager.Instance.UserUnit.PublicInfo.UnitInfoList;

    protected override int Key(in UnitInfo row) => row.UnitID;
}
