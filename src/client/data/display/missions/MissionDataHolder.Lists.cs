/*
 * Builds the lists of challenge, ordinary and event missions from three master tables. Each reader
 * chooses the rows that apply now, copies their columns into a MissionRow and hands that to Read,
 * which resolves the texts, looks up in the player's marks whether the mission is received, and
 * checks the others. The marks are one text per kind of mission, in which a mission's switch index
 * finds its place. Only ordinary missions can wait for others, so ReadMissions alone filters its
 * result at the end.
 */
namespace Tessary.UI.Data;

public static partial class MissionDataHolder
{
    /// <exception cref="FormatException">The server names a challenge that is no number.</exception>
    static (int Id, List<UIMissionData> Missions) ReadChallenge()
    {
        var missions = new List<UIMissionData>();
        var id = FindChallenge();
        // The negative id is passed on with an empty list, so the caller can tell that no
        // challenge is left.
        if (id < 0) return (id, missions);
        // A player without any entries is given the first challenge, for which nothing is found
        // here; the marks then come from a default entry.
        var marks = Store.UserChallengeInfoList.Find(info => Number(info.ChallengeId) == id).ClearInfo;
        var texts = MasterUtil.GetChallengeDetailMstsAccessor();
        foreach (var row in texts)
        {
            if (row.CHALLENGE_ID != id) continue;
            missions.Add(Read(marks, texts, new()
            {
                Id = row.CHALLENGE_DETAIL_ID, EventId = row.CHALLENGE_ID, Order = row.DISPORDER, Name = row.NAME,
                Description = row.DESCRIPTION, Reward = row.REWARD, Type = row.MISSION_TYPE, Parameter = row.PARAM,
                ShowProgress = row.DISP_PROGRESS, SwitchIndex = row.SWITCH_INDEX,
            }));
        }
        return (id, missions);
    }

    static List<UIMissionData> ReadMissions()
    {
        var missions = new List<UIMissionData>();
        // Only the first entry is used. Without one the marks are empty.
        var marks = Store.UserMissionInfoList is [var info, ..] ? info.ClearInfo : "";
        var texts = MasterUtil.GetMissionMstAccessor();
        foreach (var row in texts)
        {
            // These missions belong to no event, which the −1 stands for.
            var mission = Read(marks, texts, new()
            {
                Id = row.MISSION_ID, EventId = -1, Order = row.DISPORDER, Name = row.CAPTION,
                Description = row.DESCRIPTION, Reward = row.REWARD, Type = row.MISSION_TYPE, Parameter = row.PARAM,
                ShowProgress = row.DISP_PROGRESS, SwitchIndex = row.SWITCH_INDEX,
            });
            // A received mission isn't given its needs, so it stays listed whatever it once waited
            // for.
            if (!mission.isReceived) mission.SetNeedIndex(row.SWITCH_NEED_INDEXValue(texts));
            missions.Add(mission);
        }
        // Has to wait until all rows are read, since a needed mission may come later in the table.
        // Needs are switch indexes, not mission ids. If B needs A and C needs B, with none
        // received, only A is listed: both tests look at the full list, not at the filtered one. A
        // need that matches no mission holds nothing back.
        return missions.FindAll(mission => !IsWaiting(mission, missions));
    }

    static List<UIMissionData> ReadEventMissions()
    {
        var missions = new List<UIMissionData>();
        // A set, so that two open schedules of the same group don't matter: each row is still read
        // once.
        var groups = new HashSet<int>();
        foreach (var schedule in Store.EventMissionScheduleMstList)
            if (UIConst.IsInsideTime(schedule.Startdate, schedule.Enddate)) groups.Add(schedule.EventMissionGroupId);
        var marks = Store.UserEventMissionInfoList is [var info, ..] ? info.ClearInfo : "";
        var texts = MasterUtil.GetEventMissionMstsAccessor();
        foreach (var row in texts)
        {
            if (!groups.Contains(row.EVENT_MISSION_GROUP_ID)) continue;
            missions.Add(Read(marks, texts, new()
            {
                Id = row.EVENT_MISSION_ID, EventId = row.EVENT_MISSION_GROUP_ID, Order = row.DISPORDER,
                Name = row.CAPTION, Description = row.DESCRIPTION, Reward = row.REWARD, Type = row.MISSION_TYPE,
                Parameter = row.PARAM, ShowProgress = row.DISP_PROGRESS, SwitchIndex = row.SWITCH_INDEX,
            }));
        }
        return missions;
    }

    /// <summary>The columns that the three tables of missions share, under whichever names.</summary>
    struct MissionRow
    {
        public int Id, EventId, Order, Type, ShowProgress, SwitchIndex;
        /// <summary>
        /// Handles to texts, good only with the accessor of the table they were read from. That is
        /// why Read takes both together.
        /// </summary>
        public uint Name, Description, Reward, Parameter;
    }

    /// <summary>Reads a mission of any of the tables, and checks it unless the player has received it.</summary>
    static UIMissionData Read(string? marks, IAccessHelper texts, MissionRow row)
    {
        var mission = new UIMissionData
        {
            id = row.Id,
            eventId = row.EventId,
            order = row.Order,
            name = texts.GetString(row.Name)!,
            description = texts.GetString(row.Description),
            reward = texts.GetString(row.Reward),
            missionType = row.Type,
            parameter = texts.GetString(row.Parameter) ?? "",
            showProgress = row.ShowProgress == 1,
            switchIndex = row.SwitchIndex,
            isReceived = Fresh.IsReceived(marks, row.SwitchIndex),
        };
        // Comes after the object is filled, because Check gets nothing but the mission itself.
        if (!mission.isReceived) Check(mission);
        return mission;
    }

    /// <summary>It isn't open before the missions that it needs are received.</summary>
    static bool IsWaiting(UIMissionData mission, List<UIMissionData> missions) => Array.Exists(
        mission.needIndex ?? [], index => missions.Exists(needed => needed.switchIndex == index && !needed.isReceived));

    /// <summary>−1 when the player has completed all.</summary>
    static int FindChallenge()
    {
        // A player who has no entries yet starts with the first challenge of the table, or gets −1
        // when the table is empty.
        if (Store.UserChallengeInfoList is [])
            return MasterUtil.GetChallengeMstsList() is [var first, ..] ? first.CHALLENGE_ID : -1;
        // Takes the first entry in the list's own order that isn't complete: with complete types
        // 1, 0, 0 it is the second. The id is then parsed strictly, which is where ReadChallenge's
        // FormatException comes from.
        var index = Store.UserChallengeInfoList.FindIndex(static info => Number(info.CompleteType) == 0);
        return index < 0
            ? -1
            : int.Parse(Store.UserChallengeInfoList[index].ChallengeId, CultureInfo.InvariantCulture);
    }
}
