/*
 * Takes the rows of the _SUGGEST code into FriendLeadUnitInfoSuggestList by friend id.
 */
namespace Tessary.Connect;

[Wire("P4Mryp1Q", "_SUGGEST")]
public sealed class FriendLeadUnitInfoSugResponce : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoSuggestList;
}
