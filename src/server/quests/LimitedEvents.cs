/*
 * Keeps each event's points, prizes, missions and quest clears apart by round. Settle compares the
 * rounds that the player knows with those on the schedule, mails what is left over, and where the
 * number has changed, packs the old state with Leave and unpacks another with Enter. Record
 * settles first, so that a clear counts for the present round. Mission flags and quest clears lie
 * in records shared with other events, so Leave and Enter touch only those that MissionsOf and
 * QuestsOf name.
 */
using Vantrel.Server.Home;
using Vantrel.Server.Missions;

namespace Vantrel.Server.Quests;

/// <summary>
/// Events in which quests earn points. Each of their rounds begins with none, and with its missions still to do.
/// </summary>
static class LimitedEvents
{
    /// <summary>Of all events together, the last ones that the player has left.</summary>
    const int KeptRounds = 20;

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
        // The clear count belongs to the quest and rises by one, even if several listed events
        // share the quest; the points below go to each of those events.
        if (quests.Length > 0)
            Archives.SetClears(exchange.Player, questId, Archives.Clears(exchange.Player, questId) + 1);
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

    /// <summary>What nobody can fetch any more comes by mail; then the next round begins.</summary>
    public static void Settle(Exchange exchange)
    {
        var player = exchange.Player;
        // A round is known by its event and its number together, so an event that starts anew no
        // longer matches what the player has.
        var rounds = Array.ConvertAll(All(exchange), static schedule => new EventRound
        {
            EventId = schedule.EventId, Round = Rounds.NumberOf(Rounds.Seconds(schedule.EventStartdate)),
        });
        // This has to come before the exchange of rounds, since it reads the points and flags that
        // Enter overwrites. What it marks is then packed as already taken, so a round that comes
        // back doesn't pay twice. An event that has left the schedule stays known and is looked at
        // each time; its marks keep the mail from being sent again.
        foreach (var known in player.EventRounds) SendUnfetched(exchange, known.EventId, !rounds.Contains(known));
        foreach (var round in rounds)
        {
            // An event met for the first time has nothing to pack, and one in the same round keeps
            // its state.
            if (player.EventRounds.Has(round.EventId) && !player.EventRounds.Contains(round))
            {
                var left = player.LeftRounds.All;
                left.Add(Leave(exchange, player.EventRounds[round.EventId]));
                // A round can come back: if 8 follows 7 and the schedule then gives 7 again, the
                // state saved for 7 is restored instead of a blank one.
                var known = left.FindIndex(former => (former.EventId, former.Round) == (round.EventId, round.Round));
                Enter(exchange, known < 0 ? T_LEFT_ROUND.Blank() with { EventId = round.EventId } : left[known]);
                // A restored round leaves the list, as it is now the present one. Otherwise only
                // one was added, so dropping the oldest is enough to stay within the limit.
                if (known >= 0) left.RemoveAt(known);
                else if (left.Count > KeptRounds) left.RemoveAt(0);
            }
            // Also done for new events, so that the next change of their round can be noticed.
            player.EventRounds.Add(round);
        }
    }

    /// <summary>An event's missions are listed until its last quest, its prizes for some time more.</summary>
    static void SendUnfetched(Exchange exchange, int eventId, bool isOver)
    {
        var player = exchange.Player;
        var missions = exchange.Rules.All<EventMissionMst>();
        var prizes = exchange.Rules.All<LimitedEventCumurativeRewardMst>();
        var left = new List<string?>();
        // A reference into the player's record: marks made through it are kept without being
        // written back.
        ref var done = ref player.EventMissions.Value.ClearInfo;
        // TryMark comes last because it marks the mission when it succeeds. A mission that is
        // still listed in a running round must stay unmarked, for the player to fetch.
        foreach (var mission in MissionsOf(exchange, eventId))
            if ((isOver || !IsListed(exchange, mission))
                && Feats.TryMark(exchange, mission.MISSION_TYPE, mission.PARAMValue(missions), ref done,
                    mission.SWITCH_INDEX))
                left.Add(mission.REWARDValue(missions));
        // Prizes wait until the round is over, as the player can fetch them until then.
        if (isOver)
            foreach (var prize in prizes.Where(prize => prize.EVENT_ID == eventId))
                if (TryMark(player, prize)) left.Add(prize.REWARD_INFOValue(prizes));
        Mailbox.SendUnfetched(exchange, left);
    }

    /// <summary>False when the player has too few points for the prize, or had it already.</summary>
    public static bool TryMark(Player player, in LimitedEventCumurativeRewardMst prize)
    {
        // Points equal to the prize's are enough. This only marks the prize as taken; the caller
        // has to hand out the reward, as SendUnfetched does by mail.
        if (!player.LimitedEvents.Has(prize.EVENT_ID)
            || player.LimitedEvents[prize.EVENT_ID].EventPoint < prize.POINT) return false;
        ref var taken = ref player.LimitedEventRewards[prize.EVENT_ID].RewardInfo;
        if (Flags.AreSet(taken, $"{prize.SWITCH_INDEX}")) return false;
        Flags.Set(ref taken, $"{prize.SWITCH_INDEX}");
        return true;
    }

    public static bool IsListed(Exchange exchange, EventMissionMst mission) =>
        exchange.World.Rows<T_EVENT_MISSION_SCHEDULE_MST, EventMissionScheduleMst>().Any(schedule =>
            schedule.EventMissionGroupId == mission.EVENT_MISSION_GROUP_ID);

    static LeftRound Leave(Exchange exchange, EventRound round)
    {
        var player = exchange.Player;
        var id = round.EventId;
        // The flags of all events share one text, so only this event's are picked out: with
        // switches 4 and 9 set, Missions becomes "4,9".
        var done = MissionsOf(exchange, id).Select(static mission => $"{mission.SWITCH_INDEX}")
            .Where(flag => Flags.AreSet(player.EventMissions.Value.ClearInfo, flag));
        // Clears pairs quests with counts, such as "301:2,302:0", which Enter takes apart again.
        return new()
        {
            EventId = id,
            Round = round.Round,
            EventPoint = player.LimitedEvents[id].EventPoint,
            RankingPoint = player.LimitedEvents[id].RankingPoint,
            Prizes = player.LimitedEventRewards[id].RewardInfo,
            Missions = string.Join(',', done),
            Clears = string.Join(
                ',', QuestsOf(exchange, id).Select(quest => $"{quest}:{Archives.Clears(player, quest)}")),
        };
    }

    static void Enter(Exchange exchange, LeftRound round)
    {
        var player = exchange.Player;
        var id = round.EventId;
        ref var record = ref player.LimitedEvents[id];
        record.EventPoint = round.EventPoint;
        record.RankingPoint = round.RankingPoint;
        player.LimitedEventRewards[id].RewardInfo = round.Prizes;
        ref var done = ref player.EventMissions.Value.ClearInfo;
        // Clearing comes first because Set only adds: without it, missions done in the former
        // round would still count as done.
        Flags.Clear(ref done, MissionsOf(exchange, id).Select(static mission => mission.SWITCH_INDEX));
        Flags.Set(ref done, round.Missions);
        // A quest that the text doesn't name gets 0, so a blank round resets the clears of all the
        // event's quests. The keys can't collide, because Leave writes them from a set.
        var clears = Numbers.Lists(round.Clears, ',', ':').ToDictionary(static one => one[0], static one => one[1]);
        foreach (var quest in QuestsOf(exchange, id))
            Archives.SetClears(player, quest, clears.GetValueOrDefault(quest));
    }

    /// <summary>Those that count its quests.</summary>
    static List<EventMissionMst> MissionsOf(Exchange exchange, int eventId)
    {
        var missions = exchange.Rules.All<EventMissionMst>();
        var quests = QuestsOf(exchange, eventId);
        // A mission belongs to the event whose quest its first parameter names: "301,5" goes with
        // quest 301. An empty list doesn't match.
        return [.. missions.Where(mission => mission.MISSION_TYPE == (int)Mission.MArchive
            && Numbers.List(mission.PARAMValue(missions), ',') is [var quest, ..] && quests.Contains(quest))];
    }

    /// <summary>
    /// A set, so that a quest in several rows of the event is saved and reset once.
    /// </summary>
    static HashSet<int> QuestsOf(Exchange exchange, int eventId) =>
        [.. exchange.Rules.All<LimitedEventQuestMst>().Where(quest => quest.EVENT_ID == eventId)
            .Select(static quest => quest.QUEST_ID)];

    static LimitedEventScheduleMst[] All(Exchange exchange) =>
        exchange.World.Rows<T_LIMITED_EVENT_SCHEDULE_MST, LimitedEventScheduleMst>();
}
