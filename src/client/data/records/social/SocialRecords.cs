namespace Tessary.Connect;

/// <summary>The friends who supported the player or got a gift on one day.</summary>
public struct FriendUseInfo
{
    public int UserId;
    public int UseYmd;
    public string ReinInfo;
    public string GiftInfo;
}

public struct OpeCycleFriendUpdate
{
    public long ServerTime;
    public long NextCycleTime;
    public int CycleFriendMarginSec;
}

public struct OpeNotice
{
    public string NoticeIdList;
    public string NoticeCategory;
}
