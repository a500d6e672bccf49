/*
 * Checks which items the filters keep and how sorting orders equal and empty entries.
 */
namespace Vantrel.Tests;

public class ItemFilterTests
{
    /// <summary>
    /// Switch 1 looks at place 3, so a value there is kept while one at place 1 isn't.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(1, 3, true)]
    [InlineData(2, 5, true)]
    [InlineData(4, 1, true)]
    [InlineData(1, 1, false)]
    public void BadStatusesAreShownInAnotherOrderThanKept(int toggle, int place, bool isKept)
    {
        var item = new UIItemData { resistStats = new int[6] };
        item.resistStats[place] = 10;
        var pattern = new bool[6];
        pattern[toggle] = true;
        Assert.Equal(isKept, ItemFilters.ResistBadStatus.Keeps(item, pattern));
        // An item without any resistances is dropped rather than causing an exception.
        Assert.False(ItemFilters.ResistBadStatus.Keeps(new UIItemData(), pattern));
    }

    /// <summary>
    /// The null entry leads in both directions. Entries 0 and 2 share rarity 3, so their ids
    /// decide, in the chosen direction too: 0 before 2 ascending, 2 before 0 descending.
    /// </summary>
    [Theory]
    [InlineData(UISortDialogBase.SortOrder.Ascending, new[] { 3, 1, 0, 2 })]
    [InlineData(UISortDialogBase.SortOrder.Descending, new[] { 3, 2, 0, 1 })]
    public void TiesFollowTheIdsAndWhatStandsForNothingLeads(UISortDialogBase.SortOrder order, int[] expected)
    {
        UIItemData?[] items = [new() { id = 1, rarity = 3 }, new() { id = 2, rarity = 1 }, new() { id = 3, rarity = 3 },
            null];
        var factors = new SortFactors<UIItemData>((0, static item => item.id), (0, static item => item.rarity));
        Assert.Equal(expected, factors.SortOrders(new(1, order), [0, 1, 2, 3], items));
    }

    [Fact]
    public void ATypeWithoutASwitchIsHidden()
    {
        var (_, keeps) = ItemFilters.Types(EquipType.EquipTypeArmor, EquipType.EquipTypeRobe);
        // With the first and third switches on, 20 and 22 pass, and the other types from 19 to 23
        // are hidden.
        int[] kept = [.. Enumerable.Range(19, 5).Where(type => keeps(new() { subType = type }, [true, false, true]))];
        Assert.Equal([20, 22], kept);
    }
}
