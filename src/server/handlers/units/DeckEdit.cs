using Tessary.Connect;
using Tessary.Data;
using Vantrel.Server.Protocol;
using Vantrel.Server.Rules;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Takes over the decks and what the player has chosen to show and to use.</summary>
sealed class DeckEdit() : RequestHandler(URL_DECK_EDIT)
{
    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        if (exchange.AskAll<T_USER_ACTUAL_INFO, UserActualInfo>() is [var choice, ..]) player.Choice.Value = choice;
        foreach (var deck in exchange.AskAll<T_OPE_DECK, DeckInfo>())
        {
            var index = player.Decks.All.FindIndex(own => own.DeckType == deck.DeckType && own.DeckNo == deck.DeckNo);
            if (index < 0 || !Members(deck.UnitInfo).All(player.Units.Has)
                || !Members(deck.ArkInfo).All(player.Arks.Has))
                throw Refusal.Unknown;
            player.Decks.All[index] = deck;
        }
    }

    static IEnumerable<int> Members(string slots) =>
        Numbers.Lists(slots, '-', ':').Select(static slot => slot[^1]).Where(static id => id != 0);
}
