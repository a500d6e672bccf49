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

/// <summary>Takes the reward of a mission or of an event mission; the other id is empty.</summary>
public sealed class MissionReward() : UserRequest(AT_MISSION_REWARD, AT_MISSION_REWARD, URL_MISSION_REWARD)
{
    public static string? MissionId { get; set; }

    public static string? EventMissionId { get; set; }

    protected override void CreateOperation() =>
        AddBody(T_OPE_MISSION.ClassName(), T_OPE_MISSION.GetJson(MissionId, EventMissionId));
}
