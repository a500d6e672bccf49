/*
 * Adds to a quest's result what the party's equipment is worth in the quest's event. Of picks the
 * boost rows that match an outfit or ark that was brought, and Apply turns them into experience,
 * action points and items. Extra items are granted at once and also appended to the result's drop
 * text.
 */
namespace Vantrel.Server.Quests;

/// <summary>What the outfits and arks of the party add to a quest of a limited event.</summary>
static class EventBoost
{
    const int Whole = 100;

    /// <summary>The best factor counts for experience; action points and percents of an item add up.</summary>
    public static void Apply(Exchange exchange, ref QuestResult result)
    {
        var table = exchange.Rules.All<LimitedEventBoostMst>();
        var boosts = Of(exchange, result.QuestId);
        // The appended 100 keeps the factor from falling below the plain experience. A best boost
        // of 150 makes 300 of 200; the long keeps the product from overflowing.
        var factor = boosts.Select(static boost => boost.EXP_BOOST_COE).Append(Whole).Max();
        result.ExpTotalAdd = result.ExpSingle = (int)((long)result.ExpTotal * factor / Whole);
        result.ApTotalAdd = result.ApTotal + boosts.Sum(static boost => boost.AP_BOOST_COE);

        // Equal items are summed before rounding down: five single ones at 20 percent bring one
        // more, while each alone would bring none. The text is read once, so items appended below
        // aren't boosted again.
        foreach (var found in Goods.Read(result.DropItemValue).GroupBy(static item => (item.type, item.itemID)))
        {
            var target = $"{(int)found.Key.type}:{found.Key.itemID}";
            var percent = boosts.Where(boost => boost.BOOST_TARGET_INFOValue(table) == target)
                .Sum(static boost => boost.BOOST_COE);
            var more = found.Sum(static item => item.amount) * percent / Whole;
            if (more == 0) continue;
            exchange.Goods.Grant(found.Key.type, found.Key.itemID, more);
            result.DropItemValue += $",{target}:{more}";
        }
    }

    static List<LimitedEventBoostMst> Of(Exchange exchange, int questId)
    {
        var table = exchange.Rules.All<LimitedEventBoostMst>();
        var eventId = exchange.Rules.All<LimitedEventQuestMst>().FirstOrDefault(row => row.QUEST_ID == questId)
            .EVENT_ID;
        // A set, so an outfit or ark counts once even if several members bring it.
        var brought = Party.OnQuest(exchange).SelectMany(member => new[]
        {
            $"{(int)CmnItemType.CmnItemTypeUnitDress}:{exchange.Player.Units[member.UnitId].UnitDressID}",
            $"{(int)CmnItemType.CmnItemTypeArk}:{member.ArkId}",
        }).ToHashSet();
        return [.. table.Where(boost => boost.EVENT_ID == eventId && brought.Contains(boost.BOOST_INFOValue(table)!))];
    }
}
