using static Tessary.UI.UIFilterDialogBase;
using static Tessary.UI.UISortDialogBase;

namespace Tessary.UI;

/// <summary>What a list can be sorted by. The first key is the id, which settles ties in the same direction.</summary>
public sealed class SortFactors<T>(params (int Message, Func<T, long> Key)[] factors) where T : class
{
    public List<SortDescriptor> Descriptors =>
        [.. factors.Select(static (factor, i) => new SortDescriptor { Index = i, Name = Wording.Of(factor.Message) })];

    /// <param name="entries">Those that are null lead in both directions.</param>
    public List<int> SortOrders(SortParameter param, IEnumerable<int> orders, T?[] entries)
    {
        var key = factors[param.Index].Key;
        var id = factors[0].Key;
        var direction = param.Order == SortOrder.Descending ? -1 : 1;
        return [.. orders.OrderBy(i => entries[i] is { } entry
            ? (1, direction * key(entry), direction * id(entry))
            : default)];
    }
}

/// <summary>
/// What a list can be thinned by: each group has its switches' names and tells which entries they keep.
/// </summary>
public sealed class FilterGroups<T>(params (int[] Messages, Func<T, bool[], bool> Keeps)[] groups) where T : class
{
    public List<FilterDescriptorGroup> Descriptors => DescriptorsFor([]);

    /// <param name="entries">Those that are null always stay.</param>
    public List<int> FilterOrders(FilterParameter param, List<int> orders, T?[] entries) =>
        Filter(DescriptorsFor(entries), param, orders)!;

    List<FilterDescriptorGroup> DescriptorsFor(T?[] entries) => MakeFilterDescriptorGroups(
        groups.Length, [.. groups.Select(static group => group.Messages)],
        [.. groups.Select(FilterCheck (group) => (i, pattern) => entries[i] is { } entry
            && !group.Keeps(entry, pattern))]);
}

/// <summary>A sorted list whose keys and switches are such tables.</summary>
public abstract class UISortedGrid<T> : UISortedGrid where T : class
{
    protected abstract SortFactors<T> Factors { get; }

    protected abstract FilterGroups<T> Groups { get; }

    /// <summary>What the tables look at; null for an entry that stands for nothing.</summary>
    protected virtual T? EntryOf(object? data) => (T?)data;

    protected override List<SortDescriptor> GetDefaultSortDescriptors() => Factors.Descriptors;

    protected override List<FilterDescriptorGroup> GetDefaultFilterDescriptorGroups() => Groups.Descriptors;

    protected override List<int> SortAndFilter(List<int> orders)
    {
        var entries = Array.ConvertAll(Datas, EntryOf);
        return Factors.SortOrders(sortParam, Groups.FilterOrders(filterParam, orders, entries), entries);
    }
}
