/*
 * Lists the logged battles with addresses for watching them, and marks the log as read.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells the battles that the player has fought lately.</summary>
sealed class ArenaLogList() : RequestHandler(URL_ARENA_GET_BATTLE_LOG_LIST)
{
    public override void Answer(Exchange exchange)
    {
        // Addresses are put into copies, so the stored battles stay without one.
        exchange.Tell<T_ARENA_BATTLE_LOG_LIST, ArenaBattleLogList>(exchange.Player.ArenaLogs.All.Select(battle =>
            battle with { BattleLogUrl = $"{exchange.World.Address}battles/{battle.BattleLogId}" }));
        // Cleared before the news is told.
        exchange.Player.ArenaVisit.Value.IsUnread = false;
        CycleHome.TellNews(exchange);
    }
}
