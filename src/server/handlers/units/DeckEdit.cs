/*
 * Stores the player's choices first and the decks after them, testing each row against what the
 * player owns before it is kept. Decks are matched by type and number, and their slots go through
 * one check that units and arks share. A changed deck of another type than Quest is also passed on
 * to the arena parties.
 */
using Tessary.UI.Data;
using Vantrel.Server.Arena;
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Takes over the decks and what the player has chosen to show and to use.</summary>
sealed class DeckEdit() : RequestHandler(URL_DECK_EDIT)
{
    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        foreach (var choice in exchange.AskAll<T_USER_ACTUAL_INFO, UserActualInfo>())
        {
            // The chosen deck must be one of the quest decks. A lead unit is required, while a
            // lead ark of 0 means none and passes.
            if (IndexOf(player, (int)UIDeckData.DeckType.Quest, choice.DeckNo) < 0
                || !player.Units.Has(choice.LeadUnitID)
                || (choice.LeadArkID != 0 && !player.Arks.Has(choice.LeadArkID)))
                throw Refusal.Unknown;
            player.Choice.Value = choice;
        }
        foreach (var deck in exchange.AskAll<T_OPE_DECK, DeckInfo>())
        {
            var index = IndexOf(player, deck.DeckType, deck.DeckNo);
            if (index < 0 || (deck.BeastID != 0 && !player.Beasts.Has(deck.BeastID))) throw Refusal.Unknown;
            // The places are not looked at here, so a deck may go without arks, unlike units
            // below.
            Check(deck.ArkInfo, player.Arks.Has, exchange.Rules);
            // Place 0 must hold a unit. Units at places 1 and 2 alone are refused.
            if (!Check(deck.UnitInfo, player.Units.Has, exchange.Rules).Contains(0)) throw Refusal.NotNow;
            player.Decks.All[index] = deck;
            if (deck.DeckType != (int)UIDeckData.DeckType.Quest) ArenaParties.Keep(player);
        }
    }

    /// <summary>
    /// Gives -1 for an unknown pair of type and number. The callers refuse that, so a request can
    /// replace a deck but not add one.
    /// </summary>
    static int IndexOf(Player player, int type, int number) =>
        player.Decks.All.FindIndex(own => own.DeckType == type && own.DeckNo == number);

    /// <summary>Whoever stood in a deck twice would earn twice.</summary>
    /// <returns>The places that are taken.</returns>
    static HashSet<int> Check(string slots, Func<int, bool> isOwn, MasterRules rules)
    {
        // The unit limit bounds the arks' places as well.
        var size = rules.Define(DefineMstConst.DEFINE_UNIT_DECK_MAX_UNIT_CNT);
        HashSet<int> places = [], members = [];
        foreach (var (place, id) in Party.Slots(slots).Where(static slot => slot.Id != 0))
        {
            if (!isOwn(id)) throw Refusal.Unknown;
            // Add gives false for a value already in the set, so a repeated place or member is
            // refused. With a size of 5, places 0 to 4 are allowed.
            if (place < 0 || place >= size || !places.Add(place) || !members.Add(id)) throw Refusal.NotNow;
        }
        return places;
    }
}
