/*
 * Prepares a visit to the arena: the day begins first, then come parties, visits and, last, the
 * news.
 */
using Vantrel.Server.Arena;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

sealed class ArenaEnter() : RequestHandler(URL_ARENA_ENTER)
{
    public override void Answer(Exchange exchange)
    {
        ArenaDay.Begin(exchange);
        ArenaParties.Follow(exchange.Player);
        Visits.Receive(exchange);
        CycleHome.TellNews(exchange);
    }
}
