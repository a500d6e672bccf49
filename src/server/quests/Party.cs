using Tessary.Data;
using Tessary.UI.Data;
using Vantrel.Server.Players;
using Vantrel.Server.Rules;

namespace Vantrel.Server.Quests;

/// <summary>The deck that the player takes into quests.</summary>
static class Party
{
    public static IEnumerable<UnitInfo> Units(Player player) =>
        Slots(Deck(player).UnitInfo).Where(player.Units.Has).Select(id => player.Units[id]);

    public static IEnumerable<ArkInfo> Arks(Player player) =>
        Slots(Deck(player).ArkInfo).Where(player.Arks.Has).Select(id => player.Arks[id]);

    static DeckInfo Deck(Player player) => player.Decks.All.Find(deck =>
        deck.DeckType == (int)UIDeckData.DeckType.Quest && deck.DeckNo == player.Choice.Value.DeckNo);

    static IEnumerable<int> Slots(string? text) => Numbers.Lists(text, '-', ':').Select(static slot => slot[^1]);
}
