/*
 * Keeps the row of a friend search in FriendLeadUnitInfoSearchList, which holds one row, not a
 * list.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class FriendLeadUnitSearchInfoResponce : RecordResponse<T_FRIEND_LEAD_UNIT_INFO, FreindLeadUnitInfo>
{
    public override void Receive() => DataManager.Instance.FriendLeadUnitInfoSearchList = Row;
}
