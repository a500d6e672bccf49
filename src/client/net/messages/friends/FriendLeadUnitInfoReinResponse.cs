/*
 * Takes the rows of the _REIN code into FriendLeadUnitInfoReinList by friend id.
 */
namespace Tessary.Connect;

[Wire("BqTJT7gF", "_REIN")]
public sealed class FriendLeadUnitInfoReinResponse : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoReinList;
}
