/*
 * Sorts and filters a small fixed set of units without any dialog on the screen. Both rules take a
 * list of indexes into the units array and return indexes, so the array itself stays in place.
 */
namespace Vantrel.Tests;

public class UnitListTests : RulesTest
{
    /// <summary>
    /// Index 1 (null) and index 4 (id 0) are the empty places. The sort test expects ids, the
    /// filter test indexes.
    /// </summary>
    readonly UIUnitData?[] units =
    [
        Make(1, CharacterType.CharacterTypeHealer, hp: 50, fire: 10),
        null,
        Make(2, CharacterType.CharacterTypeKnight, hp: 70, ice: 10),
        Make(3, CharacterType.CharacterTypeDragon, hp: 50, poison: 49),
        new() { id = 0 },
        Make(4, CharacterType.CharacterTypeDragon, hp: 60, poison: 50, fire: 5),
    ];

    public UnitListTests() => Tables.Load();

    static UIUnitData Make(int id, CharacterType type, int hp, int fire = 0, int ice = 0, int poison = 0) => new()
    {
        id = id, order = id,
        dressInfo =
        [
            new UnitDressInfo
            {
                Type = type,
                Param = new()
                {
                    Hp = hp, ResistElem = new() { Fire = fire, Ice = ice }, ResistStat = new() { Poison = poison },
                },
            },
        ],
    };

    /// <summary>
    /// Units 1 and 3 both have 50 HP: ascending they keep their order, descending it is turned
    /// round. MND is the same for all four, which leaves them by order.
    /// </summary>
    [Theory]
    [InlineData(UIUnitSortDialog.SortFactor.HP, UISortDialogBase.SortOrder.Ascending, "1 3 4 2")]
    [InlineData(UIUnitSortDialog.SortFactor.HP, UISortDialogBase.SortOrder.Descending, "2 4 3 1")]
    [InlineData(UIUnitSortDialog.SortFactor.MND, UISortDialogBase.SortOrder.Ascending, "1 2 3 4")]
    public void UnitsAreSortedBehindEmptyPlaces(
        UIUnitSortDialog.SortFactor key, UISortDialogBase.SortOrder order, string expected)
    {
        var sorted = UIUnitSortDialog.SortOrders(new((int)key, order), [0, 1, 2, 3, 4, 5], units)!;
        Assert.Equal(expected, string.Join(' ', sorted[2..].Select(index => units[index]!.id)));
        // Empty places come first in both directions; their order among themselves is left open.
        Assert.Equal([1, 4], sorted[..2].Order());
    }

    /// <summary>
    /// Empty places 1 and 4 pass every filter, and a group without toggles lets all through. Two
    /// toggles in a group widen the result: fire and ice give 0, 2 and 5. In group 2 a poison
    /// resistance of 50 passes and 49 doesn't.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 0 }, "0 1 2 4")]
    [InlineData(0, new[] { 1, 12 }, "1 3 4 5")]
    [InlineData(1, new[] { 0, 1 }, "0 1 2 4 5")]
    [InlineData(2, new[] { 0 }, "1 4 5")]
    [InlineData(2, new int[0], "0 1 2 3 4 5")]
    public void UnitsPassByAnyToggleOfAGroup(int group, int[] toggles, string expected)
    {
        var filter = new UIFilterDialogBase.FilterParameter(UIUnitFilterDialog.DefaultFilterDescriptorGroups);
        foreach (var toggle in toggles) filter.SetFilterPattern(group, toggle, true);
        Assert.Equal(expected, string.Join(' ', UIUnitFilterDialog.FilterOrders(filter, [0, 1, 2, 3, 4, 5], units)!));
    }
}
