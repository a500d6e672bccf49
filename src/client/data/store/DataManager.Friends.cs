namespace Tessary.Data;

public sealed partial class DataManager
{
    public Dictionary<int, FreindLeadUnitInfo> FriendLeadUnitInfoList;
    /// <summary>Players who asked to be friends.</summary>
    public Dictionary<int, FreindLeadUnitInfo> FriendLeadUnitInfoResList;
    /// <summary>Players who could support the next quest.</summary>
    public Dictionary<int, FreindLeadUnitInfo> FriendLeadUnitInfoReinList;
    /// <summary>Players whom the player asked.</summary>
    public Dictionary<int, FreindLeadUnitInfo> FriendLeadUnitInfoReqList;
    public Dictionary<int, FreindLeadUnitInfo> FriendLeadUnitInfoSuggestList;
    /// <summary>The one player that the last search found.</summary>
    public FreindLeadUnitInfo FriendLeadUnitInfoSearchList;
    /// <summary>Who supports the next quest.</summary>
    public FreindLeadUnitInfo RainUserInfo;
    public List<UserGiftInfo> UserGiftInfoList;
    public List<FriendUseInfo> FriendUseInfoList;
    public List<UserMailInfo> UserMailInfoList;

    void InitializeFriends()
    {
        FriendLeadUnitInfoList = [];
        FriendLeadUnitInfoResList = [];
        FriendLeadUnitInfoReinList = [];
        FriendLeadUnitInfoReqList = [];
        FriendLeadUnitInfoSuggestList = [];
        FriendLeadUnitInfoSearchList = default;
        UserGiftInfoList = [];
        FriendUseInfoList = [];
        UserMailInfoList = [];
    }
}
