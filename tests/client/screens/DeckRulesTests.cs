/*
 * Makes random moves on decks of four slots and checks before each move that the deck still keeps
 * its rules. The first slot has a unit, no unit or ark appears twice, an ark needs a unit beside
 * it, and a forced unit stays in the deck.
 */
namespace Vantrel.Tests;

public sealed class DeckRulesTests
{
    [Fact]
    public void NoRunOfMovesBreaksADeck()
    {
        // The null at the end lets a move try to clear a slot as well.
        var units = Enumerable.Range(1, 6).Select(static id => new UIUnitData { id = id }).Append(null).ToArray();
        var arks = Enumerable.Range(1, 5).Select(static id => new UIArkData { id = id }).Append(null).ToArray();
        // A fixed seed repeats the same moves, so a failure can be reproduced.
        var dice = new Random(7);
        for (var round = 0; round < 200; round++)
        {
            List<DeckSlot> slots = [new(0, units[0], arks[0]), new(1, null, null), new(2, units[1], null),
                new(3, null, null)];
            // Every second round forces one of the units 1 to 3, of which the first two are
            // already in the deck.
            var forced = round % 2 == 0 ? units[dice.Next(3)] : null;
            if (forced is not null) slots.Force(dice.Next(4), forced);
            for (var move = 0; move < 30; move++)
            {
                var members = slots.FindAll(static slot => !slot.IsEmptyUnit);
                var carried = slots.FindAll(static slot => !slot.IsEmptyArk);
                Assert.False(slots[0].IsEmptyUnit);
                Assert.Distinct(members.Select(static slot => slot.UnitID));
                Assert.Distinct(carried.Select(static slot => slot.ArkID));
                Assert.All(carried, static slot => Assert.False(slot.IsEmptyUnit));
                Assert.Same(forced, slots.Find(static slot => slot.IsForceJoin)?.UnitData);
                _ = dice.Next(3) switch
                {
                    0 => slots.SetUnit(dice.Next(4), units[dice.Next(units.Length)]),
                    1 => slots.SetArk(dice.Next(4), arks[dice.Next(arks.Length)]),
                    _ => slots.SwapUnits(dice.Next(4), dice.Next(4)),
                };
            }
        }
    }
}
