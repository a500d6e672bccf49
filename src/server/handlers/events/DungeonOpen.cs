/*
 * Takes the keys once and opens all of the dungeon's schedules for the same length of time.
 */
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Opens a sealed dungeon with keys, for a while.</summary>
sealed class DungeonOpen() : RequestHandler(URL_EVENT_DUNGEON_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var (dungeon, texts) = exchange.Rules.Get<DungeonMst>(exchange.Number(P_DUNGEON_ID));
        var schedules = EventDungeons.Schedules(exchange, dungeon.DUNGEON_ID).ToList();
        // Only a dungeon that uses keys and has a schedule can be opened.
        if (dungeon.USE_KEY != 1 || schedules.Count == 0) throw Refusal.NotNow;
        // One unsealed schedule is enough to stop here without an error, so asking again costs no
        // more keys.
        if (schedules.Exists(schedule => EventDungeons.IsUnsealed(exchange, schedule))) return;
        exchange.Goods.Pay(dungeon.KEY_INFOValue(texts));
        foreach (var schedule in schedules)
        {
            ref var record = ref exchange.Player.DungeonEvents[schedule.DungeonEventScheduleId];
            record.DungeonEventOpenFlag = 1;
            record.Startdate = exchange.Time.Text;
            record.Enddate = exchange.Time.After(dungeon.KEY_OPEN_SEC).Text;
        }
    }
}
