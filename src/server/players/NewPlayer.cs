/*
 * Fills a fresh player from the first row of the start table and from global defines. Equip sets
 * team and souls, hands out currency, outfits and arks through Goods, builds the decks, and ends
 * with CatchUp. CatchUp derives what should be open from the tables and the player's own records,
 * so it can also run for existing players.
 */
using Ovrane.BinarySheet;
using Tessary.UI.Data;
using Vantrel.Server.Field;

namespace Vantrel.Server.Players;

/// <summary>
/// Gives a new player what the table CREATE_USER_MST says: outfits by id, joined by ",", and the units and arks of the
/// decks as decks have them, "slot:id-slot:id".
/// </summary>
static class NewPlayer
{
    public static void Equip(Player player, MasterRules rules, GameTime now)
    {
        var all = rules.All<CreateUserMst>();
        var start = all.FirstOrDefault();
        var goods = new Goods(player, rules, now);
        player.Team.Value.Lv = 1;
        player.Team.Value.IntroMsg = rules.DefineText(DefineMstConst.DEFINE_INITIAL_COMMENT) ?? "";
        player.Team.Value.GiftID = rules.Define(DefineMstConst.DEFINE_INITIAL_GIFT_ID);
        player.Souls.Value =
            new SoulInfo { BlueTankLv = 1, RedTankLv = 1, Blue = start.BLUE_SOUL, Red = start.RED_SOUL };
        goods.Grant(CmnItemType.CmnItemTypeDia, (int)PayType.PayTypeFree, start.DIAMOND);
        goods.Grant(CmnItemType.CmnItemTypeZel, 0, start.ZEL);
        foreach (var dress in Numbers.List(start.UNIT_DRESS_INFOValue(all), ','))
            goods.Grant(CmnItemType.CmnItemTypeUnitDress, dress, 1);
        // The ark deck doubles as the list of arks to grant: "0:501-1:502" grants 501 and 502, the
        // last number of each pair.
        foreach (var ark in Numbers.Lists(start.ARK_DECK_INFOValue(all), '-', ':'))
            goods.Grant(CmnItemType.CmnItemTypeArk, ark[^1], 1);
        player.Choice.Value.LeadUnitID = start.LEAD_UNIT_ID;
        player.Decks.All.AddRange(Decks(start, all, rules.Define(DefineMstConst.DEFINE_UNIT_DECK_CNT)));
        new Orbs(player, rules, now).Begin();
        // Comes after the grants because it walks the player's outfits to activate their initial
        // board pieces.
        CatchUp(player, rules);
    }

    /// <summary>Opens what start and cleared quests open, also when the tables got it after the player came.</summary>
    public static void CatchUp(Player player, MasterRules rules)
    {
        // The discarded read matters for its side effect: indexing a conquest that has no row yet
        // creates one.
        foreach (var conquest in rules.All<ConquerQuestMst>())
            if (conquest.INITIAL_OPEN == 1) _ = player.Conquests[conquest.CONQUER_QUEST_ID];
        foreach (var dress in player.Dresses.ToArray())
            new AbilityBoard(player, rules, dress.UnitDressID).ActivateInitial();
        var quests = rules.All<QuestMst>();
        // Has is asked first so that the indexer doesn't add rows for quests the player never met.
        foreach (var quest in quests)
            if (player.Quests.Has(quest.QUEST_ID) && player.Quests[quest.QUEST_ID].ClearCnt > 0)
                new Progress(player, rules).TurnOn(quest.SWITCH_COMPValue(quests));
    }

    static IEnumerable<DeckInfo> Decks(CreateUserMst start, IAccessHelper texts, int questDecks)
    {
        // At least one quest deck is made, even if the define gives 0.
        for (var i = 0; i < Math.Max(questDecks, 1); i++) yield return Deck(UIDeckData.DeckType.Quest, i);
        yield return Deck(UIDeckData.DeckType.ArenaAttack, 0);
        yield return Deck(UIDeckData.DeckType.ArenaDefence, 0);

        // Numbers start at 0 but names at 1, so deck 0 is "パーティ1". All decks start with the same
        // units and arks, and with no beast.
        DeckInfo Deck(UIDeckData.DeckType type, int number) => new(
            (int)type, number, $"パーティ{number + 1}",
            start.UNIT_DECK_INFOValue(texts) ?? "", start.ARK_DECK_INFOValue(texts) ?? "", 0);
    }
}
