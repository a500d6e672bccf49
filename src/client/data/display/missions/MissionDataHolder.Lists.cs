namespace Tessary.UI.Data;

public partial class MissionDataHolder
{
    /// <summary>Lists the normal missions that are open to the player, and those of the events that run now.</summary>
    public static void InitMissionData()
    {
        missionList = ReadMissions();
        RemoveUnreleaseMission(missionList);
        evtMissionList = ReadEventMissions();
    }

    /// <summary>Lists the missions of the first challenge that the player hasn't completed.</summary>
    /// <exception cref="FormatException">The server names a challenge that is no number.</exception>
    public static void InitBeginnerMissionData()
    {
        beginnerMissionList = [];
        beginnerMissionAllReceived = false;
        beginnerMissionId = FindChallenge();
        if (beginnerMissionId < 0) return;
        var marks = Store.UserChallengeInfoList.Find(
            static info => Number(info.ChallengeId) == beginnerMissionId).ClearInfo;
        var texts = MasterUtil.GetChallengeDetailMstsAccessor();
        foreach (var row in texts)
        {
            if (row.CHALLENGE_ID != beginnerMissionId) continue;
            beginnerMissionList.Add(Read(marks, texts, new()
            {
                Id = row.CHALLENGE_DETAIL_ID, EventId = row.CHALLENGE_ID, Order = row.DISPORDER, Name = row.NAME,
                Description = row.DESCRIPTION, Reward = row.REWARD, Type = row.MISSION_TYPE, Parameter = row.PARAM,
                ShowProgress = row.DISP_PROGRESS, SwitchIndex = row.SWITCH_INDEX,
            }));
        }
        beginnerMissionAllReceived = beginnerMissionList.TrueForAll(static mission => mission.isReceived);
    }

    static List<UIMissionData> ReadMissions()
    {
        var missions = new List<UIMissionData>();
        var marks = MissionMarks;
        var texts = MasterUtil.GetMissionMstAccessor();
        foreach (var row in texts)
        {
            var mission = Read(marks, texts, new()
            {
                Id = row.MISSION_ID, EventId = -1, Order = row.DISPORDER, Name = row.CAPTION,
                Description = row.DESCRIPTION, Reward = row.REWARD, Type = row.MISSION_TYPE, Parameter = row.PARAM,
                ShowProgress = row.DISP_PROGRESS, SwitchIndex = row.SWITCH_INDEX,
            });
            if (!mission.isReceived) mission.SetNeedIndex(row.SWITCH_NEED_INDEXValue(texts));
            missions.Add(mission);
        }
        return missions;
    }

    static List<UIMissionData> ReadEventMissions()
    {
        var missions = new List<UIMissionData>();
        var groups = new HashSet<int>();
        foreach (var schedule in Store.EventMissionScheduleMstList)
        {
            if (UIConst.IsInsideTime(schedule.Startdate, schedule.Enddate)) groups.Add(schedule.EventMissionGroupId);
        }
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
        if (!mission.isReceived) Check(mission);
        return mission;
    }

    /// <summary>
    /// Takes out each mission that waits for others, and hangs it on those. Goes backwards, so that chains hold
    /// together: what waits always stands further down.
    /// </summary>
    static void RemoveUnreleaseMission(List<UIMissionData> missions)
    {
        for (var i = missions.Count - 1; i >= 0; i--)
        {
            var waiting = missions[i];
            var isWaiting = false;
            foreach (var index in waiting.needIndex ?? [])
            {
                if (missions.Find(mission => mission.switchIndex == index) is not { isReceived: false } needed)
                    continue;
                needed.AddReleaseMaster(waiting);
                isWaiting = true;
            }
            if (isWaiting) missions.RemoveAt(i);
        }
    }

    /// <summary>−1 when the player has completed all.</summary>
    static int FindChallenge()
    {
        if (Store.UserChallengeInfoList is [])
            return MasterUtil.GetChallengeMstsList() is [var first, ..] ? first.CHALLENGE_ID : -1;
        var index = Store.UserChallengeInfoList.FindIndex(static info => Number(info.CompleteType) == 0);
        return index < 0
            ? -1
            : int.Parse(Store.UserChallengeInfoList[index].ChallengeId, CultureInfo.InvariantCulture);
    }
}
