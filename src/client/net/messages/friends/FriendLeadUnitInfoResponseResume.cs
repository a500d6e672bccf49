namespace Tessary.Connect;

/// <summary>Who supports the quest that is taken up again.</summary>
[Wire("8vakPW3H", "_RESUME")]
public sealed class FriendLeadUnitInfoResponseResume : FriendLeadUnitInfoResponse
{
    public override void Receive()
    {
        foreach (var row in Rows)
        {
            QuestRequest.SetRainforceFriendData(row.FriendID, false);
            DataManager.Instance.RainUserInfo = row;
        }
    }
}
