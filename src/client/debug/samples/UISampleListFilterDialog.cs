/*
 * Filters indices into the sample data by the toggles of a dialog. The check gets only an index,
 * so FilterOrders puts the data into a static field while the base class filters and clears it
 * afterwards; one call must end before the next begins. The descriptors are made once, at first
 * use.
 */
namespace Tessary.UI.Sample;

/// <summary>The toggles of the sample list. Each of them takes the odd items away.</summary>
public class UISampleListFilterDialog : UIFilterDialogBase
{
    const int FilterGroupTypeNum = 2;

    static readonly int[] FilterButtonMsgIDsForMastered = [51000306, 51000306];
    static readonly int[] FilterButtonMsgIDsForType = [51000306, 51000306, 51000306, 51000306, 51000306];
    static readonly int[][] FilterGroupMsgIDs = [FilterButtonMsgIDsForMastered, FilterButtonMsgIDsForType];
    /// <summary>
    /// One check for each group, in the order of the message arrays above; both arrays need
    /// FilterGroupTypeNum entries.
    /// </summary>
    static readonly FilterCheck[] FilterGroupCheckFuncs = [FilterById, FilterById];

    static List<FilterDescriptorGroup>? defaultFilterDescriptorGroups;
    static IReadOnlyList<UISampleListItem.Parameter>? DataArray;

    public static List<FilterDescriptorGroup> DefaultFilterDescriptorGroups =>
        defaultFilterDescriptorGroups ??= MakeFilterDescriptorGroups(FilterGroupTypeNum, FilterGroupMsgIDs,
            FilterGroupCheckFuncs);

    /// <summary>A copy of what is left; null where either list is missing.</summary>
    public static List<int>? FilterOrders(FilterParameter filterParam, List<int>? inOrders,
        IReadOnlyList<UISampleListItem.Parameter>? inDataArray)
    {
        if (inOrders is null || inDataArray is null) return null;
        DataArray = inDataArray;
        var left = Filter(DefaultFilterDescriptorGroups, filterParam, inOrders);
        DataArray = null;
        return left;
    }

    /// <summary>
    /// Looks at the Id alone, whatever the pattern says: 3 gives true, 4 gives false.
    /// </summary>
    static bool FilterById(int objIndex, bool[] pattern) => DataArray![objIndex].Id % 2 != 0;
}
