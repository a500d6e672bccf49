/*
 * Keeps the schedules of campaigns, events, missions and login bonuses next to the player's own
 * records of them, and answers which limited event a quest belongs to. InitializeEvents gives
 * these fields new empty collections, from the constructor and again on a reboot, so lookups work
 * before a reply has come. The collections are replaced and not cleared, so code that keeps a
 * reference to one across a reboot goes on reading the old data.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    public List<DungeonCampaignScheduleMst> DungeonCampaignScheduleMstList;
    public List<DungeonEventScheduleMst> DungeonEventScheduleMstList;
    public List<LimitedEventScheduleMst> LimitedEventScheduleMstList;
    public List<EventSettingMst> EventSettingMstList;
    public List<EventMissionScheduleMst> EventMissionScheduleMstList;
    public List<LoginBonusScheduleMst> LoginBonusScheduleMstList;

    public List<UserDungeonEventInfo> UserDungeonEventInfoList;
    public List<UserLimitedEventInfo> UserLimitedEventInfoList;
    public List<UserLimitedEventCumulativeRewardInfo> UserLimitedEventCumulativeRewardInfoList;
    public List<UserOrbInfo> UserOrbInfoList;
    public Dictionary<int, MonsCollectorInfo> MonsCollectorInfoList;
    public List<UserMissionInfo> UserMissionInfoList;
    public List<UserEventMissionInfo> UserEventMissionInfoList;
    public List<UserChallengeInfo> UserChallengeInfoList;
    public Dictionary<int, UserLoginBonusInfo> UserLoginBonusInfoList;

    /// <summary>The player's record of the event, or a blank one.</summary>
    public UserLimitedEventInfo GetUserLimitedEventInfo(int eventId) =>
        UserLimitedEventInfoList.Find(info => info.EventId == eventId);

    /// <summary>Whether the quest belongs to a limited event, and to which.</summary>
    public bool IsLimitedEvent(int questId, out int eventId)
    {
        // The answer comes from master data and not from the schedule lists, so it doesn't tell
        // whether the event is running. An EVENT_ID of 0 counts as no event: the method then
        // returns false with eventId 0.
        eventId = MasterUtil.GetLimitedEventQuestMst(questId).EVENT_ID;
        return eventId != 0;
    }

    void InitializeEvents()
    {
        DungeonCampaignScheduleMstList = [];
        DungeonEventScheduleMstList = [];
        LimitedEventScheduleMstList = [];
        EventSettingMstList = [];
        EventMissionScheduleMstList = [];
        LoginBonusScheduleMstList = [];
        UserDungeonEventInfoList = [];
        UserLimitedEventInfoList = [];
        UserLimitedEventCumulativeRewardInfoList = [];
        UserOrbInfoList = [];
        MonsCollectorInfoList = [];
        UserMissionInfoList = [];
        UserEventMissionInfoList = [];
        UserChallengeInfoList = [];
        UserLoginBonusInfoList = [];
    }
}
