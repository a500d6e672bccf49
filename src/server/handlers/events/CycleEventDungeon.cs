/*
 * Turns the calendar, then tells the server's time and when to ask again.
 */
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>What the event dungeons ask for every few minutes.</summary>
sealed class CycleEventDungeon() : RequestHandler(URL_CYCLE_EVENT_DUNGEON_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        Calendar.Turn(exchange);
        var margin = exchange.Rules.Margin(DefineMstConst.DEFINE_CYCLE_EVENT_DUNGEON_MARGIN_SEC);
        // The next time is the server's time plus the margin: 1000 with a margin of 300 gives
        // 1300.
        exchange.Tell<T_OPE_CYCLE_EVENT_DUNGEON_UPDATE, OpeCycleEventDungeonUpdate>(new OpeCycleEventDungeonUpdate
        {
            ServerTime = exchange.Time.Seconds,
            NextCycleTime = exchange.Time.Seconds + margin,
            CycleEventDungeonMarginSec = margin,
        });
    }
}
