namespace Tessary.Connect;

/// <summary>The friends who supported the player or got a gift on one day.</summary>
public struct FriendUseInfo
{
    public int UserId;
    public int UseYmd;
    public string ReinInfo;
    public string GiftInfo;
}
