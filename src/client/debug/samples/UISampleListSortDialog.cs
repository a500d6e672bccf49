/*
 * Sorts indices into the sample data by the key chosen in a dialog. The comparers get only two
 * indices, so SortOrders first sets the data and the direction in static fields, then lets the
 * base class sort, and clears the data; one sort must end before the next begins.
 */
namespace Tessary.UI.Sample;

/// <summary>The keys of the sample list. Only the first one tells its items apart.</summary>
public class UISampleListSortDialog : UISortDialogBase
{
    public enum SortFactor { ID = 0 }

    public const int SortButtonCount = 12;

    static readonly int[] SortButtonMsgIDs = [50000301, 30900821, 30900822, 30900823];
    /// <summary>
    /// Paired by position with the message ids above, so both arrays must stay equally long.
    /// </summary>
    static readonly Comparison<int>[] SortComparers = [CompareByID, CompareSkillByEmpty, CompareSkillByEmpty,
        CompareSkillByEmpty];

    static List<SortDescriptor>? defaultSortDescriptors;
    static IReadOnlyList<UISampleListItem.Parameter>? DataArray;
    static int sortOrderDirection = 1;

    public static List<SortDescriptor> DefaultSortDescriptors =>
        defaultSortDescriptors ??= MakeSortDescriptors(SortButtonMsgIDs.Length, SortButtonMsgIDs, SortComparers);

    /// <summary>
    /// The factor's value is the position of its message, so a new factor needs a matching entry
    /// there.
    /// </summary>
    public static string GetSortFactorString(SortFactor factor) => Wording.Of(SortButtonMsgIDs[(int)factor]);

    /// <summary>A sorted copy; null where either list is missing.</summary>
    public static List<int>? SortOrders(SortParameter param, List<int>? inOrders,
        IReadOnlyList<UISampleListItem.Parameter>? inDataArray)
    {
        if (inOrders is null || inDataArray is null) return null;
        DataArray = inDataArray;
        sortOrderDirection = param.Order == SortOrder.Descending ? -1 : 1;
        var sorted = Sort(DefaultSortDescriptors, param, inOrders);
        DataArray = null;
        return sorted;
    }

    /// <summary>
    /// Ids 3 and 5 give -2 when ascending and 2 when descending.
    /// </summary>
    static int CompareByID(int x, int y) => (DataArray![x].Id - DataArray[y].Id) * sortOrderDirection;

    /// <summary>
    /// Calls any two items equal, so the direction makes no difference to these keys.
    /// </summary>
    static int CompareSkillByEmpty(int x, int y) => 0;
}
