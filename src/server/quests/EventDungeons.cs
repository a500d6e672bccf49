/*
 * Decides whether a scheduled dungeon may be entered, and counts its clears. Admit asks Offers
 * about each schedule, and Record counts after a clear. Both reach the player's record through
 * RecordOf, which first brings its round and the end of its key time up to date; Settle does this
 * for all records that the player has. The count of the day is zeroed only by Record, so readers
 * must also compare the day.
 */
using static Tessary.UI.EventDungeon.UIEventDungeonConst;

namespace Vantrel.Server.Quests;

/// <summary>Dungeons that are open by schedule only.</summary>
static class EventDungeons
{
    public static IEnumerable<DungeonEventScheduleMst> Schedules(Exchange exchange, int dungeonId) =>
        All(exchange).Where(schedule => schedule.DungeonId == dungeonId);

    /// <exception cref="Refusal">It is an event's dungeon, and not on offer now.</exception>
    public static void Admit(Exchange exchange, int dungeonId)
    {
        // Unknown dungeons and those of other areas pass without a check.
        if (!exchange.Rules.TryGet<DungeonMst>(dungeonId, out var dungeon) || dungeon.AREA_ID != EventAreaId) return;
        // One offer is enough, from a limited event or from any single schedule of the dungeon.
        if (!LimitedEvents.Offers(exchange, dungeonId)
            && !Schedules(exchange, dungeonId).Any(schedule => Offers(exchange, schedule, dungeon)))
            throw Refusal.Over;
    }

    /// <summary>Keys have opened it, and their time isn't over.</summary>
    public static bool IsUnsealed(Exchange exchange, DungeonEventScheduleMst schedule) =>
        RecordOf(exchange, schedule) is { DungeonEventOpenFlag: 1 } record
        && string.CompareOrdinal(exchange.Time.Text, record.Enddate) <= 0;

    /// <summary>Counts a cleared quest towards the limits of the day and the round in which it began.</summary>
    public static void Record(Exchange exchange, int dungeonId, GameTime began)
    {
        // A clear counts for every schedule of the dungeon, not just for one that let the player
        // in.
        foreach (var schedule in Schedules(exchange, dungeonId))
        {
            ref var record = ref RecordOf(exchange, schedule);
            // The day is that of the quest's beginning. If a quest begun the day before is cleared
            // after one of today, the record's day is already later, and today's count stays as it
            // is.
            if (record.LastAccessYmd < began.Day)
            {
                record.LastAccessYmd = began.Day;
                record.DailyClearCnt = 0;
            }
            if (record.LastAccessYmd == began.Day) record.DailyClearCnt++;
            // A quest begun before the schedule's start uses up none of its plays.
            if (began.Seconds >= schedule.Startdate) record.PlayCnt++;
            record.LastClearDate = exchange.Time.Text;
        }
    }

    public static void Settle(Exchange exchange)
    {
        // Called for what RecordOf changes, not for what it returns. Dungeons without a record are
        // passed over.
        foreach (var schedule in All(exchange))
            if (exchange.Player.DungeonEvents.Has(schedule.DungeonEventScheduleId)) RecordOf(exchange, schedule);
    }

    /// <summary>The player's record, whose plays are those of the present round.</summary>
    static ref UserDungeonEventInfo RecordOf(Exchange exchange, DungeonEventScheduleMst schedule)
    {
        ref var record = ref exchange.Player.DungeonEvents[schedule.DungeonEventScheduleId];
        var round = Rounds.NumberOf(schedule.Startdate);
        // A new round takes back the plays only; the daily count goes by its own day.
        if (record.ResetCnt != round)
        {
            record.ResetCnt = round;
            record.PlayCnt = 0;
        }
        // The end is worked out anew at each access, so IsUnsealed has to get the record from here
        // before it compares the time.
        if (exchange.Rules.TryGet<DungeonMst>(schedule.DungeonId, out var dungeon))
            record.Enddate = EarlierClock.EndOf(record.Enddate, record.Startdate,
                TimeSpan.FromSeconds(dungeon.KEY_OPEN_SEC), exchange.Time.Japan);
        return ref record;
    }

    static bool Offers(Exchange exchange, DungeonEventScheduleMst schedule, DungeonMst dungeon)
    {
        // Any one of the three opens it: the special type, the right weekday, or keys where the
        // dungeon takes them.
        var isOpen = schedule.DungeonEventType == (int)DungeonEventType.Special
            || IsHeldOn(schedule.DayOfTheWeekInfo, exchange.Time.Japan.DayOfWeek)
            || (dungeon.USE_KEY == 1 && IsUnsealed(exchange, schedule));
        var record = RecordOf(exchange, schedule);
        // For Oneday, a count from another day is out of date and doesn't block. A schedule that
        // isn't open is refused whatever the count says.
        return isOpen && (PlayType)dungeon.DAILY_LIMIT switch
        {
            PlayType.Oneday => record.LastAccessYmd != exchange.Time.Day || record.DailyClearCnt == 0,
            PlayType.Term => record.PlayCnt < dungeon.DAILY_LIMIT,
            _ => true,
        };
    }

    static DungeonEventScheduleMst[] All(Exchange exchange) =>
        exchange.World.Rows<T_DUNGEON_EVENT_SCHEDULE_MST, DungeonEventScheduleMst>();
}
