using System.Globalization;
using Ovrane.BinarySheet;
using Tessary.Util;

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
            beginnerMissionList.Add(Read(
                marks, texts, row.CHALLENGE_DETAIL_ID, row.CHALLENGE_ID, row.DISPORDER, row.NAME, row.DESCRIPTION,
                row.REWARD, row.MISSION_TYPE, row.PARAM, row.DISP_PROGRESS, row.SWITCH_INDEX));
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
            var mission = Read(
                marks, texts, row.MISSION_ID, -1, row.DISPORDER, row.CAPTION, row.DESCRIPTION,
                row.REWARD, row.MISSION_TYPE, row.PARAM, row.DISP_PROGRESS, row.SWITCH_INDEX);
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
            missions.Add(Read(
                marks, texts, row.EVENT_MISSION_ID, row.EVENT_MISSION_GROUP_ID, row.DISPORDER, row.CAPTION,
                row.DESCRIPTION, row.REWARD, row.MISSION_TYPE, row.PARAM, row.DISP_PROGRESS, row.SWITCH_INDEX));
        }
        return missions;
    }

    /// <summary>Reads a mission of any of the tables, and checks it unless the player has received it.</summary>
    static UIMissionData Read(
        string? marks, IAccessHelper texts, int id, int eventId, int order, uint name, uint description, uint reward,
        int missionType, uint parameter, int showProgress, int switchIndex)
    {
        var mission = new UIMissionData
        {
            id = id,
            eventId = eventId,
            order = order,
            name = texts.GetString(name)!,
            description = texts.GetString(description),
            reward = texts.GetString(reward),
            missionType = missionType,
            parameter = texts.GetString(parameter) ?? "",
            showProgress = showProgress == 1,
            switchIndex = switchIndex,
            isReceived = CommonUtil.CheckDecryptor(marks, switchIndex),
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
