/*
 * Takes the rows of the _RES code into FriendLeadUnitInfoResList by friend id.
 */
namespace Tessary.Connect;

[Wire("Q3SSj4cb", "_RES")]
public sealed class FriendLeadUnitInfoResResponse : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoResList;
}
