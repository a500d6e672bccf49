using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_MISSION()
    : RecordTable<T_OPE_MISSION, (string MissionId, string EventMissionId)>(ConnectkeyConst.T_OPE_MISSION,
    Column(P_MISSION_ID, (ref r) => ref r.MissionId),
    Column(P_EVENT_MISSION_ID, (ref r) => ref r.EventMissionId))
{
    public static JsonKeyValue GetJson(string? missionId, string? eventMissionId) => Row(missionId, eventMissionId);
}

public sealed class MissionReward(int id, bool isEvent)
    : UserRequest(AT_MISSION_REWARD, AT_MISSION_REWARD, URL_MISSION_REWARD,
        T_OPE_MISSION.GetJson(isEvent ? "" : $"{id}", isEvent ? $"{id}" : ""));
