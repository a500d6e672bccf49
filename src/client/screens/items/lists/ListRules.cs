/*
 * Adapts typed entries to the sort and filter dialogs, which work on indices into a list. Sort and
 * Filter each put their data in a field, run the dialog's static routine and empty the field
 * again, so the delegates in Descriptors have data to look at just during such a call. The
 * descriptors are built on first use and then kept.
 */
using Tessary.UI.Data;

namespace Tessary.UI;

/// <summary>What a list can be sorted by. Empty entries come first; equal ones follow their ids.</summary>
sealed class SortFactors<T>(params (int Message, Func<T, long> Key)[] factors) where T : UIData
{
    /// <summary>What the comparers look at while they sort.</summary>
    (bool IsEmpty, long Key, int Id)[] keys = [];
    int direction;
    List<UISortDialogBase.SortDescriptor>? descriptors;

    /// <summary>
    /// The factors can share one Compare because Sort has already loaded the chosen factor's keys.
    /// </summary>
    public List<UISortDialogBase.SortDescriptor> Descriptors => descriptors ??= UISortDialogBase.MakeSortDescriptors(
        factors.Length, [.. factors.Select(static factor => factor.Message)],
        [.. factors.Select(_ => (Comparison<int>)Compare)]);

    public string NameOf(int factor) => Wording.Of(factors[factor].Message);

    public List<int>? Sort(UISortDialogBase.SortParameter param, List<int>? orders, T?[]? entries)
    {
        if (entries is null) return null;
        var key = factors[param.Index].Key;
        // Keys are worked out once per entry and not at each comparison. A null or empty entry
        // doesn't reach the key function.
        keys = Array.ConvertAll(entries,
            entry => entry is { empty: false } ? (false, key(entry), entry.id) : (true, 0, 0));
        direction = param.Order == UISortDialogBase.SortOrder.Descending ? -1 : 1;
        var sorted = UISortDialogBase.Sort(Descriptors, param, orders);
        keys = [];
        return sorted;
    }

    int Compare(int x, int y)
    {
        var (a, b) = (keys[x], keys[y]);
        // Left out of direction, so empty entries lead in descending order too.
        if (a.IsEmpty || b.IsEmpty) return b.IsEmpty.CompareTo(a.IsEmpty);
        // Direction turns the ids as well: with equal keys, 3 comes before 7 ascending and after
        // it descending.
        return direction * (a.Key != b.Key ? a.Key.CompareTo(b.Key) : a.Id.CompareTo(b.Id));
    }
}

/// <summary>
/// What a list can be thinned by: each group has its switches' names and tells which entries they keep.
/// </summary>
sealed class FilterGroups<T>(params (int[] Messages, Func<T, bool[], bool> Keeps)[] groups) where T : UIData
{
    T?[] entries = [];
    List<UIFilterDialogBase.FilterDescriptorGroup>? descriptors;

    /// <summary>
    /// The check answers true for an entry to leave out: a null one, or one that the group doesn't
    /// keep.
    /// </summary>
    public List<UIFilterDialogBase.FilterDescriptorGroup> Descriptors =>
        descriptors ??= UIFilterDialogBase.MakeFilterDescriptorGroups(
            groups.Length, [.. groups.Select(static group => group.Messages)],
            [.. groups.Select(group => (UIFilterDialogBase.FilterCheck)((index, pattern) =>
                entries[index] is not { } entry || !group.Keeps(entry, pattern)))]);

    public List<int>? Filter(UIFilterDialogBase.FilterParameter param, List<int>? orders, T?[]? entries)
    {
        if (entries is null) return null;
        this.entries = entries;
        var kept = UIFilterDialogBase.Filter(Descriptors, param, orders);
        this.entries = [];
        return kept;
    }
}
