namespace Tessary.UI.Data;

/// <summary>The missions of the mission dialogs.</summary>
public static partial class MissionDataHolder
{
    static readonly FromStore<List<UIMissionData>> missions = new(ReadMissions);
    static readonly FromStore<List<UIMissionData>> eventMissions = new(ReadEventMissions);
    static readonly FromStore<(int Id, List<UIMissionData> Missions)> challenge = new(ReadChallenge);

    static MissionCheck? check;

    /// <summary>The normal missions that are open to the player.</summary>
    public static List<UIMissionData> missionList => missions.Value;

    /// <summary>Those of the events that run now.</summary>
    public static List<UIMissionData> evtMissionList => eventMissions.Value;

    /// <summary>Those of the first challenge that the player hasn't completed.</summary>
    public static List<UIMissionData> beginnerMissionList => challenge.Value.Missions;

    /// <summary>The challenge whose missions these are; −1 for none.</summary>
    public static int beginnerMissionId => challenge.Value.Id;

    public static bool beginnerMissionAllReceived =>
        beginnerMissionId >= 0 && beginnerMissionList.TrueForAll(static mission => mission.isReceived);

    /// <summary>Tests the conditions. Without it no mission is ever cleared.</summary>
    public static MissionCheck? CheckMissionClear
    {
        get => check;
        set
        {
            check = value;
            Store.OnEdited();
        }
    }

    static DataManager Store => DataManager.Instance;

    /// <summary>How many rewards wait for the player.</summary>
    public static int GetClearCount() => CountWaiting(missionList) + CountWaiting(evtMissionList);

    public static int GetClearBeginnerMissoinCount() => CountWaiting(beginnerMissionList);

    static int CountWaiting(List<UIMissionData> missions) =>
        missions.Count(static mission => !mission.isReceived && mission.isClear);

    static bool Check(UIMissionData mission) => mission.isClear = CheckMissionClear is { } check
        && check(mission.missionType, mission.parameter, out mission.progressCount, out mission.maxPogressCount);

    static int Number(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}

/// <summary>Whether a mission's condition is met; both counts are 0 for one that isn't counted.</summary>
public delegate bool MissionCheck(int missionType, string param, out int progressCount, out int maxProgressCount);
