namespace Tessary.UI;

public partial class UIFilterDialogBase
{
    /// <summary>Whether an object goes, by the flags of the group's toggles.</summary>
    public delegate bool FilterCheck(int objIndex, bool[] pattern);

    /// <summary>A toggle: its place in the group, and its label.</summary>
    public struct FilterDescriptor
    {
        public int Index;
        public string Name;
    }

    public struct FilterDescriptorGroup
    {
        public int GroupIndex;
        public FilterDescriptor[]? descriptors;
        /// <summary>Nothing goes without one.</summary>
        public FilterCheck? funcFilterCheck;

        public readonly int NumElements => descriptors?.Length ?? 0;
    }

    /// <param name="msgIDs">The labels of each group.</param>
    public static List<FilterDescriptorGroup> MakeFilterDescriptorGroups(
        int groupCount, IReadOnlyList<int[]> msgIDs, IReadOnlyList<FilterCheck> checks)
    {
        var groups = new List<FilterDescriptorGroup>(groupCount);
        for (var i = 0; i < groupCount; i++)
            groups.Add(new()
            {
                GroupIndex = i, funcFilterCheck = checks[i],
                descriptors =
                    [.. msgIDs[i].Select(
                        static (id, index) => new FilterDescriptor { Index = index, Name = Wording.Of(id) })],
            });
        return groups;
    }

    /// <summary>A copy without what any group with a chosen toggle rejects.</summary>
    public static List<int>? Filter(List<FilterDescriptorGroup> descriptorGroups, FilterParameter filterParam,
        List<int>? inOrders)
    {
        if (inOrders is null) return null;
        var checks = new List<(FilterCheck Check, bool[] Pattern)>();
        for (var i = 0; i < filterParam.Patterns.Count; i++)
            if (filterParam.HasAnyFiltered(i) && descriptorGroups[i].funcFilterCheck is { } check)
                checks.Add((check, filterParam.Patterns[i]));
        return inOrders.FindAll(order =>
        {
            foreach (var (check, pattern) in checks)
                if (check(order, pattern)) return false;
            return true;
        });
    }
}
