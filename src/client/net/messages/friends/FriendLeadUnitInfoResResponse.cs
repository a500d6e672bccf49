namespace Tessary.Connect;

public sealed class FriendLeadUnitInfoResResponse : FriendLeadUnitResponse
{
    protected override Dictionary<int, FreindLeadUnitInfo> Target => DataManager.Instance.FriendLeadUnitInfoResList;
}
