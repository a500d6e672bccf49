/*
 * Fills the one ProfileData object from the player's own data, from the last search or from a
 * possible supporter. The two friend methods only pick a record and hand it to SetProfileData,
 * while the player's own page is put together from account, team and unit data. Both routes refill
 * the same object, so each sets page type, user, support and archive data, or values of the player
 * shown before could remain. SetProfileDataFromSupportUser needs an id that is in
 * FriendLeadUnitInfoReinList, as the indexer throws on others.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>What the profile page shows. Whoever opens the page fills it first.</summary>
    public UIProfileData ProfileData;

    public void SetProfileDataFromMySelf(UIProfileData.UIProfileType profilePageType)
    {
        // Having no leader or ark is a normal case: an id of 0 skips the unit lookup and leads to
        // a default dress below, and a missing ark counts as level 0.
        var leader = UserActualInfo.LeadUnitID > 0 ? UnitDataHolder.GetUnit(UserActualInfo.LeadUnitID) : null;
        var ark = ArkDataHolder.GetData(UserActualInfo.LeadArkID);
        // TryParse leaves friendId at 0 when the text is empty or no number, so the fill goes on
        // without an exception.
        _ = int.TryParse(UserInfo.FriendID, CultureInfo.InvariantCulture, out var friendId);
        ProfileData.SetPageType(profilePageType);
        ProfileData.SetUserInfo(UserInfo.HandleName, UserTeamInfo.IntroMsg, UserTeamInfo.Lv, friendId, false, "");
        ProfileData.SetSupportData(leader?.GetNowDressInfo() ?? default, UserActualInfo.LeadArkID, ark?.lv ?? 0);
        ProfileData.SetArchiveInfo(UserArchiveInfoList);
    }

    /// <summary>Shows the player that the last search found.</summary>
    public void SetProfileDataFromFriendData(UIProfileData.UIProfileType profilePageType) =>
        SetProfileData(profilePageType, FriendLeadUnitInfoSearchList);

    /// <summary>Shows one of the players who could support the next quest.</summary>
    public void SetProfileDataFromSupportUser(UIProfileData.UIProfileType profilePageType, int friendId) =>
        SetProfileData(profilePageType, FriendLeadUnitInfoReinList[friendId]);

    void SetProfileData(UIProfileData.UIProfileType type, FreindLeadUnitInfo user)
    {
        ProfileData.SetPageType(type);
        ProfileData.SetUserInfo(
            user.HandleName, user.IntroMsg, user.TeamLv, user.FriendID, user.IsFavorite, user.LastAccessDate);
        // MaxLv is the one value looked up in master data, by outfit and limit break level; the
        // others are copied from the record.
        ProfileData.SetSupportData(new()
        {
            UnitDressID = user.UnitDressID,
            Lv = user.UnitDressLV,
            MaxLv = MasterUtil.GetUnitDressLimitbreakMst(user.UnitDressID, user.LimitbreakLV).MAX_LV,
            LimitbreakLv = user.LimitbreakLV,
            AwakeLv = user.AwakeLV,
            AbilityPieceOpenInfo = user.AbilityPieceOpenInfo,
            AbilityPieceInfo = user.AbilityPieceInfo,
            equipInfo = new()
            {
                EquipInfo = user.EquipInfo,
                PassiveSkillInfo = user.PassiveInfo,
                MagicInfo = user.SkillInfo,
            },
        }, user.ArkID, user.ArkLV);
        ProfileData.SetOtherArchiveInfo(user.ArchiveInfo);
    }

    void InitializeProfile() => ProfileData = new();
}
