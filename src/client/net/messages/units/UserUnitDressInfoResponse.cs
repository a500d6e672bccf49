/*
 * Names the player's dictionary of dress records as the target, with UnitDressID as each row's
 * key.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserUnitDressInfoResponse : MapResponse<T_USER_UNIT_DRESS_INFO, UnitDressInfo>
{
    protected override Dictionary<int, UnitDressInfo> Target =>
        DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList;

    protected override int Key(in UnitDressInfo row) => row.UnitDressID;
}
