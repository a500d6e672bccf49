using Tessary.UI.Data;
using static Tessary.DefineMstConst;

namespace Vantrel.Server.Players;

/// <summary>The server's share in the lessons: the first draw, and the way past them all.</summary>
static class Lessons
{
    const int DrawLesson = 1031, UnitPlace = 2, ArkPlace = 0;

    /// <summary>The switch that is on once the player has made this draw; null for all draws but the first.</summary>
    public static string? SwitchOfDraw(int detailId, MasterRules rules) =>
        detailId == rules.Define(DEFINE_TUTORIAL_GACHA_DETAIL_ID) && rules.TryGet<TutorialMst>(DrawLesson, out var row)
            ? row.PARAMValue(rules.All<TutorialMst>())
            : null;

    /// <summary>Leaves the player as prologue and lessons would, with the first draw's prizes in the decks.</summary>
    public static void Pass(Player player, MasterRules rules, GameTime now)
    {
        var progress = new Progress(player, rules);
        var firstDraw = rules.Define(DEFINE_TUTORIAL_GACHA_DETAIL_ID);
        if (SwitchOfDraw(firstDraw, rules) is { } drawn)
        {
            foreach (var prize in PrizesOf(firstDraw, rules))
            {
                if (!progress.IsOn(drawn)) new Goods(player, rules, now).Grant(prize.type, prize.itemID, prize.amount);
                PutInDecks(player, rules, prize);
            }
            progress.TurnOn(drawn);
        }
        if (rules.TryGet<QuestMst>(rules.Define(DEFINE_INITIAL_QUEST_ID), out var prologue))
            progress.TurnOn(prologue.SWITCH_COMPValue(rules.All<QuestMst>()));
        var lessons = rules.All<TutorialMst>();
        foreach (var lesson in lessons) progress.TurnOn(lesson.SWITCH_COMPValue(lessons));
    }

    /// <summary>But for those that wait for a quest's own switch, which would open the map, too.</summary>
    public static void OpenFeatures(Player player, MasterRules rules)
    {
        var features = rules.All<FunctionMst>();
        var quests = rules.All<QuestMst>();
        var earned = quests.Select(quest => quest.SWITCH_COMPValue(quests)?.Split(',')[0]);
        foreach (var need in features.Select(feature => feature.SWITCH_NEEDValue(features)).Except(earned))
            new Progress(player, rules).TurnOn(need);
    }

    /// <summary>Each of its groups holds a single prize.</summary>
    static IEnumerable<ItemParam> PrizesOf(int detailId, MasterRules rules)
    {
        var (detail, texts) = rules.Get<Tessary.Master.GachaDetailMst>(detailId);
        var prizes = rules.All<GachaGroupDetailMst>();
        return from drawn in Numbers.Lists(detail.GACHA_GROUP_INFOValue(texts), ',', ':')
               join pool in rules.All<GachaGroupMst>() on drawn[0] equals pool.GACHA_GROUP_ID
               join prize in prizes on pool.GACHA_GROUP_DETAIL_ID equals prize.GACHA_GROUP_DETAIL_ID
               select Goods.Read(prize.REWARD_INFOValue(prizes)).First();
    }

    static void PutInDecks(Player player, MasterRules rules, ItemParam prize)
    {
        var decks = player.Decks.All;
        foreach (var (index, deck) in decks.ToArray().Index())
        {
            var units = deck.UnitInfo;
            var arks = deck.ArkInfo;
            if (prize.type == CmnItemType.CmnItemTypeArk) arks = Put(arks, ArkPlace, prize.itemID);
            else units = Put(units, UnitPlace, rules.Get<UnitDressMst>(prize.itemID).Row.UNIT_ID);
            decks[index] = new(deck.DeckType, deck.DeckNo, deck.Name, units, arks, deck.BeastID);
        }
    }

    /// <summary>What the player has chosen stays.</summary>
    static string Put(string slots, int place, int id) =>
        DeckSlots.Read(slots).Exists(slot => slot.Slot == place || slot.Id == id)
            ? slots
            : DeckSlots.With(slots, place, id);
}
