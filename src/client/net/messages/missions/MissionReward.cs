using static Tessary.ActionkeyConst;

namespace Tessary.Connect;

/// <summary>Takes the reward of a mission or of an event mission; the other id is empty.</summary>
public sealed class MissionReward() : UserRequest(AT_MISSION_REWARD, AT_MISSION_REWARD, URL_MISSION_REWARD)
{
    public static string? MissionId { get; set; }

    public static string? EventMissionId { get; set; }

    protected override void CreateOperation() =>
        AddBody(T_OPE_MISSION.ClassName(), T_OPE_MISSION.GetJson(MissionId, EventMissionId));
}
