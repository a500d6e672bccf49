using Tessary.UI.Data;

namespace Vantrel.Server.Quests;

/// <summary>One of a party, with the ark that it carries.</summary>
/// <param name="ArkId">0 for none.</param>
readonly record struct Member(int Slot, int UnitId, int ArkId);

/// <summary>A player's decks as parties.</summary>
static class Party
{
    const int SupportPlace = 3;

    /// <summary>Who is on the running quest. Whose place a support or a character takes stays at home.</summary>
    public static List<Member> OnQuest(Exchange exchange)
    {
        var player = exchange.Player;
        var (quest, texts) = exchange.Rules.Get<QuestMst>(player.Running.Value.Quest.QuestId);
        var taken = Numbers.Lists(quest.NPC_INFOValue(texts), '@', ':').Select(static guest => guest[0]).ToList();
        if (player.QuestRun.Value.SupportFriendId != 0 || HasCharacterSupport(exchange.Rules, quest.QUEST_ID))
            taken.Add(SupportPlace);
        return Members(player, UIDeckData.DeckType.Quest, player.Choice.Value.DeckNo)
            .FindAll(member => !taken.Contains(member.Slot));
    }

    public static List<Member> Members(Player player, UIDeckData.DeckType type, int number)
    {
        var deck = player.Decks.All.Find(deck => deck.DeckType == (int)type && deck.DeckNo == number);
        var arks = Slots(deck.ArkInfo).ToList();
        return [.. Slots(deck.UnitInfo)
            .Where(slot => player.Units.Has(slot.Id))
            .Select(slot =>
                new Member(slot.Slot, slot.Id, arks.Find(ark => ark.Slot == slot.Slot && player.Arks.Has(ark.Id)).Id))];
    }

    /// <summary>Pays the souls that the party's arks take.</summary>
    public static void PaySouls(Exchange exchange, List<Member> party, int percent, bool withDiamonds)
    {
        foreach (var type in new[] { SoulType.SoulTypeBlue, SoulType.SoulTypeRed })
            exchange.Goods.PaySouls(
                type, party.Sum(member => Cost(exchange, member.ArkId, type)) * percent / 100, withDiamonds);
    }

    /// <summary>A quest that offers characters in place of other players is always played with one.</summary>
    static bool HasCharacterSupport(MasterRules rules, int questId)
    {
        var quests = rules.All<LimitedEventQuestMst>();
        return quests.Any(quest => quest.QUEST_ID == questId
            && !string.IsNullOrEmpty(quest.REIN_NPC_INFOValue(quests)));
    }

    static int Cost(Exchange exchange, int arkId, SoulType type)
    {
        if (arkId == 0 || !exchange.Rules.TryGet<ArkLvMst>(arkId, exchange.Player.Arks[arkId].Lv, out var level))
            return 0;
        return Numbers.List(level.QUEST_SOUL_COSTValue(exchange.Rules.All<ArkLvMst>()), ':') is [var colour, var cost]
            && colour == (int)type
            ? cost
            : 0;
    }

    public static IEnumerable<(int Slot, int Id)> Slots(string? text) =>
        Numbers.Lists(text, '-', ':').Where(static slot => slot.Length == 2).Select(static slot => (slot[0], slot[1]));
}
