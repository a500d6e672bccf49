/*
 * Gives a newcomer the league for 0 trophies and opens the arena parties, then begins the day.
 */
using Vantrel.Server.Arena;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Lets the player into the arena for the first time.</summary>
sealed class ArenaInitialize() : RequestHandler(URL_ARENA_INITIALIZE)
{
    public override void Answer(Exchange exchange)
    {
        ref var arena = ref exchange.Player.Arena.Value;
        // League 0 means not entered yet, so asking again resets nothing.
        if (arena.arena_league_id == 0)
        {
            arena.arena_league_id = Leagues.Of(exchange.Rules, 0).ARENA_LEAGUE_ID;
            ArenaParties.Open(exchange.Player);
        }
        ArenaDay.Begin(exchange);
    }
}
