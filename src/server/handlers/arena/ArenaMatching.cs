/*
 * Charges the league's price in zel, matches a rival and tells the opponent with its units.
 */
using Vantrel.Server.Arena;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Finds an opponent for zel. Who is still in a battle gives it up.</summary>
sealed class ArenaMatching() : RequestHandler(URL_ARENA_MATCHING)
{
    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        ArenaDay.Begin(exchange);
        // Must come before Match, since Settle needs the old opponent. The defeat can also change
        // the league, which is why the price is looked up afterwards.
        if (player.Arena.Value.arena_battle_state == ArenaBattleStart.Fighting)
            ArenaBattleEnd.Settle(exchange, stars: 0);
        var league = exchange.Rules.Get<ArenaLeagueMst>(player.Arena.Value.arena_league_id).Row;
        exchange.Goods.Pay(CmnItemType.CmnItemTypeZel, 0, league.MATCHING_ZEL);
        Rivals.Match(exchange, league);
        exchange.Tell<T_ARENA_MATCHING_USER_INFO, ArenaMatchingUserInfo>(player.Opponent.Value);
        exchange.Tell<T_ARENA_ENEMY_INFO, ArenaEnemyInfo>(player.OpponentUnits.All);
    }
}
