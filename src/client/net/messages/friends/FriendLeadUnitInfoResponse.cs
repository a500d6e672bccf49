/*
 * Takes lead unit rows into FriendLeadUnitInfoList by friend id.
 */
namespace Tessary.Connect;

public class FriendLeadUnitInfoResponse : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoList;
}
