/*
 * Claims a mission's reward with a one-row body that has a column for each kind of mission.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("9TtdvrHY")]
public sealed class T_OPE_MISSION()
    : RecordTable<T_OPE_MISSION, (string MissionId, string EventMissionId)>(
    Column(P_MISSION_ID, (ref r) => ref r.MissionId),
    Column(P_EVENT_MISSION_ID, (ref r) => ref r.EventMissionId))
{
    public static JsonKeyValue GetJson(string? missionId, string? eventMissionId) => Row(missionId, eventMissionId);
}

/// <summary>
/// The flag picks the column and the other is sent empty: id 12 goes out as "12" and "" for a
/// mission, as "" and "12" for an event mission.
/// </summary>
[ServerAction("MISSION_REWARD", "ZB4m9ryR", "hNfEwQELbnmOh1hy", "P5zkqWz1KdctWbGO", RepeatsId = true, Error = "0917")]
public sealed class MissionReward(int id, bool isEvent)
    : UserRequest(T_OPE_MISSION.GetJson(isEvent ? "" : $"{id}", isEvent ? $"{id}" : ""));
