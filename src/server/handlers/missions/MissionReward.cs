/*
 * Rewards an ordinary mission or an event's, and an event mission's id wins if both are sent.
 * Either way Feats.Reward gets the mission's type, parameter and reward, with a ref to the flags
 * that belong to its kind.
 */
using Vantrel.Server.Missions;
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards a mission, or one of an event.</summary>
sealed class MissionReward() : RequestHandler(URL_MISSION_REWARD)
{
    public override void Answer(Exchange exchange)
    {
        var (missionId, eventMissionId) = exchange.Ask<T_OPE_MISSION, (string, string)>();
        if (eventMissionId.Length > 0) RewardEvent(exchange, Numbers.Parse(eventMissionId));
        else Reward(exchange, Numbers.Parse(missionId));
    }

    static void Reward(Exchange exchange, int id)
    {
        var (mission, texts) = exchange.Rules.Get<MissionMst>(id);
        // A ref, so that the flag set by Feats.Reward lands in the player's record. The same flags
        // also answer whether the missions needed beforehand are done.
        ref var done = ref exchange.Player.Missions.Value.ClearInfo;
        if (!Flags.AreSet(done, mission.SWITCH_NEED_INDEXValue(texts))) throw Refusal.NotNow;
        Feats.Reward(
            exchange, mission.MISSION_TYPE, mission.PARAMValue(texts), mission.REWARDValue(texts),
            ref done, mission.SWITCH_INDEX);
    }

    static void RewardEvent(Exchange exchange, int id)
    {
        var (mission, texts) = exchange.Rules.Get<EventMissionMst>(id);
        // Event missions have no needed flags here; being listed now is the condition instead.
        if (!LimitedEvents.IsListed(exchange, mission)) throw Refusal.NotNow;
        Feats.Reward(
            exchange, mission.MISSION_TYPE, mission.PARAMValue(texts), mission.REWARDValue(texts),
            ref exchange.Player.EventMissions.Value.ClearInfo, mission.SWITCH_INDEX);
    }
}
