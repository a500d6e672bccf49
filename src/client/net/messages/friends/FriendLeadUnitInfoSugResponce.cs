namespace Tessary.Connect;

public sealed class FriendLeadUnitInfoSugResponce : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoSuggestList;
}
