using Tessary.UI.Data;
using Vantrel.Server.Arena;
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sends the party against the opponent found last, for the souls that its arks take.</summary>
sealed class ArenaBattleStart() : RequestHandler(URL_ARENA_BATTLE_START)
{
    /// <summary>The state of an arena battle that isn't settled.</summary>
    public const int Fighting = 1;

    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        if (player.OpponentUnits.All.Count == 0) throw Refusal.NotNow;
        // The running battle is paid for.
        if (player.Arena.Value.arena_battle_state == Fighting) return;
        var league = exchange.Rules.Get<ArenaLeagueMst>(player.Arena.Value.arena_league_id).Row;
        var party = Party.Members(player, UIDeckData.DeckType.ArenaAttack, 0);
        Party.PaySouls(exchange, party, league.USE_SOUL_COE, withDiamonds: false);
        ArenaParties.Keep(player);
        player.Arena.Value.arena_battle_state = Fighting;
        // By which the game knows what it has saved of this battle.
        player.Running.Value.StartTime = unchecked((int)exchange.Time.Seconds);
    }
}
