namespace Tessary.Connect;

public sealed class FriendLeadUnitInfoReinResponse : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoReinList;
}
