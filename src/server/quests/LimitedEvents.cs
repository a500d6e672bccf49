namespace Vantrel.Server.Quests;

/// <summary>
/// Events in which quests earn points. Each of their rounds begins with none, and with its missions still to do.
/// </summary>
static class LimitedEvents
{
    /// <summary>The dungeon belongs to an event that is being played.</summary>
    public static bool Offers(Exchange exchange, int dungeonId) => All(exchange).Any(schedule =>
        !Schedule.HasEnded(Rounds.Seconds(schedule.EventEnddate), exchange.Time.Seconds)
        && exchange.Rules.TryGet<LimitedEventDungeonMst>(schedule.EventId, dungeonId, out _));

    /// <summary>The dungeon belongs to an event that is listed: what was begun there in time still counts.</summary>
    public static bool Remembers(Exchange exchange, int dungeonId) => All(exchange).Any(schedule =>
        exchange.Rules.TryGet<LimitedEventDungeonMst>(schedule.EventId, dungeonId, out _));

    /// <summary>It is being played, or its rewards can still be fetched.</summary>
    public static bool IsListed(Exchange exchange, int eventId) =>
        All(exchange).Any(schedule => schedule.EventId == eventId);

    /// <summary>A quest that was begun in time counts, even when the event has ended meanwhile.</summary>
    public static void Record(Exchange exchange, int questId)
    {
        Settle(exchange);
        var quests = exchange.Rules.All<LimitedEventQuestMst>()
            .Where(quest => quest.QUEST_ID == questId && IsListed(exchange, quest.EVENT_ID)).ToArray();
        if (quests.Length > 0) Archives.CountClear(exchange.Player, questId);
        foreach (var quest in quests)
        {
            exchange.Player.LimitedEvents[quest.EVENT_ID].EventPoint += quest.REWARD_EVENT_POINT;
            exchange.Player.LimitedEvents[quest.EVENT_ID].RankingPoint += quest.REWARD_RANKING_POINT;
            exchange.Tell<T_LIMITED_EVENT_QUEST_RESULT, LimitedEventQuestResult>(new LimitedEventQuestResult
            {
                AddEventPoint = quest.REWARD_EVENT_POINT,
                BoostUnitDressInfo = "",
                EventId = quest.EVENT_ID,
            });
        }
    }

    public static void Settle(Exchange exchange)
    {
        var player = exchange.Player;
        foreach (var schedule in All(exchange))
        {
            var (id, round) = (schedule.EventId, Rounds.NumberOf(Rounds.Seconds(schedule.EventStartdate)));
            if (player.EventRounds.Has(id) && player.EventRounds[id].Round != round)
            {
                player.LimitedEvents[id].EventPoint = player.LimitedEvents[id].RankingPoint = 0;
                player.LimitedEventRewards[id].RewardInfo = "";
                RenewMissions(exchange, id);
            }
            player.EventRounds[id].Round = round;
        }
    }

    /// <summary>Those that count its quests.</summary>
    static void RenewMissions(Exchange exchange, int eventId)
    {
        var (rules, player) = (exchange.Rules, exchange.Player);
        var quests = rules.All<LimitedEventQuestMst>().Where(quest => quest.EVENT_ID == eventId)
            .Select(static quest => quest.QUEST_ID).ToHashSet();
        foreach (var quest in quests) Archives.BeginRound(player, quest);
        var missions = rules.All<EventMissionMst>();
        Flags.Clear(ref player.EventMissions.Value.ClearInfo, missions
            .Where(mission => mission.MISSION_TYPE == (int)Mission.MArchive
                && Numbers.List(mission.PARAMValue(missions), ',') is [var quest, ..] && quests.Contains(quest))
            .Select(static mission => mission.SWITCH_INDEX));
    }

    static LimitedEventScheduleMst[] All(Exchange exchange) =>
        exchange.World.Rows<T_LIMITED_EVENT_SCHEDULE_MST, LimitedEventScheduleMst>();
}
