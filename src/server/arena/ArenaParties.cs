using Tessary.UI.Data;

namespace Vantrel.Server.Arena;

/// <summary>The arena's decks are the party that plays quests until the player changes them or fights.</summary>
static class ArenaParties
{
    public static void Open(Player player)
    {
        player.ArenaVisit.Value.HasPartyOfQuests = true;
        Follow(player);
    }

    public static void Follow(Player player)
    {
        if (!player.ArenaVisit.Value.HasPartyOfQuests) return;
        var decks = player.Decks.All;
        var party = decks.Find(deck => deck.DeckType == (int)UIDeckData.DeckType.Quest
            && deck.DeckNo == player.Choice.Value.DeckNo);
        foreach (var (index, deck) in decks.ToArray().Index())
            if (deck.DeckType != (int)UIDeckData.DeckType.Quest)
                decks[index] = new(deck.DeckType, deck.DeckNo, deck.Name, party.UnitInfo, party.ArkInfo, party.BeastID);
    }

    /// <summary>From now on they are the player's own.</summary>
    public static void Keep(Player player) => player.ArenaVisit.Value.HasPartyOfQuests = false;
}
