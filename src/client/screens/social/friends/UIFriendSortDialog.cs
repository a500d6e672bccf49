/*
 * Sorts lists of players by last access or by rank. The orders are indices into an array of player
 * data, which SortOrders places in static fields together with the direction, because the
 * comparers receive nothing but two indices. The fields hold only for the length of one sort, so
 * sorts must not overlap.
 */
using static Tessary.UI.Friend.UIFriendListItem;

namespace Tessary.UI.Friend;

/// <summary>What players can be sorted by. Those without a unit always come first.</summary>
public sealed class UIFriendSortDialog : UISortDialogBase
{
    public enum SortFactor { LastAccessDate = 0, Rank = 1 }

    const int SortButtonCount = (int)SortFactor.Rank + 1;

    /// <summary>
    /// Texts and comparers are both in the order of SortFactor; a new factor needs an entry in each
    /// and a new SortButtonCount.
    /// </summary>
    static readonly int[] SortButtonMsgIDs = [FriendMsg.ByLastAccess, FriendMsg.ByRank];
    static readonly Comparison<int>[] SortComparers = [CompareItemByLastAccessDate, CompareItemByRank];

    static List<SortDescriptor>? defaultSortDescriptors;

    /// <summary>What the comparers look at while they sort.</summary>
    static Parameter[] DataArray = [];
    static int sortOrderDirection;

    public static List<SortDescriptor> DefaultSortDescriptors =>
        defaultSortDescriptors ??= MakeSortDescriptors(SortButtonCount, SortButtonMsgIDs, SortComparers);

    public static string GetSortFactorString(int factor) => Wording.Of(SortButtonMsgIDs[factor]);

    /// <summary>A sorted copy.</summary>
    public static List<int>? SortOrders(SortParameter param, List<int>? inOrders, Parameter[]? inDataArray)
    {
        if (inDataArray is null) return null;
        DataArray = inDataArray;
        sortOrderDirection = param.Order == SortOrder.Descending ? -1 : 1;
        var sorted = Sort(DefaultSortDescriptors, param, inOrders);
        DataArray = [];
        return sorted;
    }

    static int CompareItemByEmpty(int x, int y) =>
        (DataArray[x].LeadUnitInfo.UnitDressID != 0).CompareTo(DataArray[y].LeadUnitInfo.UnitDressID != 0);

    /// <summary>Rising, the latest comes first. The dates are written so that they sort as texts.</summary>
    static int CompareItemByLastAccessDate(int x, int y) => Directed(x, y,
        string.CompareOrdinal(DataArray[y].LeadUnitInfo.LastAccessDate, DataArray[x].LeadUnitInfo.LastAccessDate));

    static int CompareItemByRank(int x, int y) =>
        Directed(x, y, DataArray[x].LeadUnitInfo.TeamLv - DataArray[y].LeadUnitInfo.TeamLv);

    /// <summary>
    /// The check for a missing unit ignores the direction, which keeps those players in front
    /// either way. For team levels 10 and 12, rising is -2 and its sign -1; descending turns that
    /// into 1, so level 12 comes first.
    /// </summary>
    static int Directed(int x, int y, int rising) =>
        CompareItemByEmpty(x, y) is not 0 and var order ? order : Math.Sign(rising) * sortOrderDirection;
}
