namespace Tessary.UI.Data;

/// <summary>The missions of the mission dialogs. The lists are null until they are asked for.</summary>
public partial class MissionDataHolder : DataHolder<UIMissionData>
{
    public static List<UIMissionData>? missionList;
    public static List<UIMissionData>? evtMissionList;
    public static List<UIMissionData>? beginnerMissionList;
    public static bool beginnerMissionAllReceived;
    /// <summary>The challenge whose missions these are; −1 for none.</summary>
    public static int beginnerMissionId = -1;

    static MissionDataHolder() => DataHolders.Cleared += ClearMissions;

    /// <summary>Tests the conditions. Without it no mission is ever cleared.</summary>
    public static MissionCheck? CheckMissionClear { get; set; }

    static DataManager Store => DataManager.Instance;

    /// <summary>The marks of the normal missions that the player has received.</summary>
    static string MissionMarks => Store.UserMissionInfoList is [var info, ..] ? info.ClearInfo : "";

    /// <summary>How many rewards wait for the player.</summary>
    public static int GetClearCount() => Check(missionList) + Check(evtMissionList);

    public static void CheckClearMission() => GetClearCount();

    public static int GetClearBeginnerMissoinCount() => Check(beginnerMissionList);

    /// <summary>The player has got the reward, which may open other missions.</summary>
    public static void ReceivedMission(UIMissionData mission)
    {
        mission.isReceived = true;
        var marks = MissionMarks;
        foreach (var waiting in mission.releaseMission ?? [])
        {
            if (!Array.TrueForAll(waiting.needIndex ?? [], index => CommonUtil.CheckDecryptor(marks, index))
                || missionList is null || missionList.Contains(waiting))
                continue;
            Check(waiting);
            missionList.Add(waiting);
        }
    }

    public static void ReceivedEventMission(UIMissionData mission) => mission.isReceived = true;

    public static void ReceivedBeginnerMission(UIMissionData mission) => mission.isReceived = true;

    public static void ClearMissions() => missionList = evtMissionList = beginnerMissionList = null;

    /// <summary>Checks the missions again and counts those whose reward waits.</summary>
    static int Check(List<UIMissionData>? missions)
    {
        var count = 0;
        foreach (var mission in missions ?? [])
        {
            if (!mission.isReceived && Check(mission)) count++;
        }
        return count;
    }

    static bool Check(UIMissionData mission) => mission.isClear = CheckMissionClear is { } check
        && check(mission.missionType, mission.parameter, out mission.progressCount, out mission.maxPogressCount);

    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/// <summary>Whether a mission's condition is met; both counts are 0 for one that isn't counted.</summary>
public delegate bool MissionCheck(int missionType, string param, out int progressCount, out int maxProgressCount);
