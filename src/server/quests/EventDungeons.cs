using Tessary.Connect;
using Vantrel.Server.Protocol;

namespace Vantrel.Server.Quests;

/// <summary>Dungeons that are open by schedule only.</summary>
static class EventDungeons
{
    public static IEnumerable<DungeonEventScheduleMst> Schedules(Exchange exchange, int dungeonId) =>
        exchange.World.Rows<T_DUNGEON_EVENT_SCHEDULE_MST, DungeonEventScheduleMst>().Where(schedule =>
            schedule.DungeonId == dungeonId && exchange.Time.IsWithin(schedule.Startdate, schedule.Enddate));

    /// <summary>Counts a cleared quest towards the limits of its dungeon.</summary>
    public static void Record(Exchange exchange, int dungeonId)
    {
        foreach (var schedule in Schedules(exchange, dungeonId))
        {
            ref var record = ref exchange.Player.DungeonEvents[schedule.DungeonEventScheduleId];
            if (record.LastAccessYmd != exchange.Time.Day)
                (record.LastAccessYmd, record.DailyClearCnt) = (exchange.Time.Day, 0);
            record.DailyClearCnt++;
            record.PlayCnt++;
            record.LastClearDate = exchange.Time.Text;
        }
    }
}
