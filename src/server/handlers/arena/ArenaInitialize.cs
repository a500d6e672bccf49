using Tessary.UI.Data;
using Vantrel.Server.Arena;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Lets the player into the arena for the first time.</summary>
sealed class ArenaInitialize() : RequestHandler(URL_ARENA_INITIALIZE)
{
    public override void Answer(Exchange exchange)
    {
        ref var arena = ref exchange.Player.Arena.Value;
        if (arena.arena_league_id == 0)
        {
            arena.arena_league_id = Leagues.Of(exchange.Rules, 0).ARENA_LEAGUE_ID;
            BringParty(exchange.Player);
        }
        ArenaDay.Begin(exchange);
    }

    /// <summary>The arena's decks, which can't have been chosen yet, begin as the party that plays quests.</summary>
    static void BringParty(Player player)
    {
        var decks = player.Decks.All;
        var party = decks.Find(deck => deck.DeckType == (int)UIDeckData.DeckType.Quest
            && deck.DeckNo == player.Choice.Value.DeckNo);
        foreach (var (index, deck) in decks.ToArray().Index())
            if (deck.DeckType != (int)UIDeckData.DeckType.Quest)
                decks[index] = new(deck.DeckType, deck.DeckNo, deck.Name, party.UnitInfo, party.ArkInfo, party.BeastID);
    }
}
