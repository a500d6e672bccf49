/*
 * Sorts a list of places in a unit array by one of eight factors. SortOrders puts the array and
 * the direction into static fields, hands the comparers from DefaultSortDescriptors to Sort, and
 * Compare looks up the units through the places it gets. The array is let go afterwards, so the
 * comparers work only during such a call, and two sorts must not overlap.
 */
namespace Tessary.UI;

/// <summary>What units can be sorted by.</summary>
public class UIUnitSortDialog : UISortDialogBase
{
    /// <summary>
    /// The values are indexes into SortButtonMsgIDs and follow the order of SortComparers; a new
    /// factor needs an entry in both and a higher SortButtonCount.
    /// </summary>
    public enum SortFactor { ID = 0, Level = 1, HP = 2, MP = 3, STR = 4, DEF = 5, INT = 6, MND = 7 }

    const int SortButtonCount = 8;

    /// <summary>
    /// The numbers skip 50000103, so they have to be looked up: HP is 2 and gives 50000104.
    /// </summary>
    static readonly int[] SortButtonMsgIDs =
        [50000101, 50000102, 50000104, 50000105, 50000106, 50000107, 50000108, 50000109];

    static readonly Comparison<int>[] SortComparers =
    [
        CompareUnitByID, CompareUnitByLevel, CompareUnitByHP, CompareUnitByMP,
        CompareUnitBySTR, CompareUnitByDEF, CompareUnitByINT, CompareUnitByMND,
    ];

    static List<SortDescriptor>? defaultSortDescriptors;

    /// <summary>What the comparers look at while they sort.</summary>
    static UIUnitData?[] DataArray = [];

    /// <summary>−1 for descending lists.</summary>
    static int sortOrderDirection = 1;

    public static List<SortDescriptor> DefaultSortDescriptors =>
        defaultSortDescriptors ??= MakeSortDescriptors(SortButtonCount, SortButtonMsgIDs, SortComparers);

    public static string GetSortFactorString(int factor) => Wording.Of(SortButtonMsgIDs[factor]);

    /// <summary>A sorted copy of the places in the array; null without any. Empty units always come first.</summary>
    public static List<int>? SortOrders(SortParameter? sortParam, List<int>? inOrders, UIUnitData?[] inDataArray)
    {
        if (sortParam is null || inOrders is null) return null;
        DataArray = inDataArray;
        sortOrderDirection = sortParam.Order == SortOrder.Descending ? -1 : 1;
        try
        {
            return Sort(DefaultSortDescriptors, sortParam, inOrders);
        }
        finally
        {
            DataArray = [];
        }
    }

    /// <summary>
    /// Goes by the unit's order, not its id; an id of 0 marks an empty place.
    /// </summary>
    public static int CompareUnitByID(int x, int y) => Compare(x, y, static unit => unit.order);

    public static int CompareUnitByLevel(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Lv);

    public static int CompareUnitByHP(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Param.Hp);

    public static int CompareUnitByMP(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Param.Mp);

    public static int CompareUnitBySTR(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Param.Atk);

    public static int CompareUnitByDEF(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Param.Def);

    public static int CompareUnitByINT(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Param.Matk);

    public static int CompareUnitByMND(int x, int y) => Compare(x, y, static unit => unit.GetNowDressInfo().Param.Mdef);

    /// <summary>
    /// A type without an entry counts as 0.
    /// </summary>
    public static int CompareUnitByType(int x, int y) => Compare(x, y,
        static unit => UIConst.CharacterTypeToSortIndex.GetValueOrDefault(unit.GetNowDressInfo().Type));

    public static int CompareUnitByMagic(int x, int y) => Compare(x, y, static unit => unit.NumLearnedMagics);

    public static int CompareUnitByPassive(int x, int y) => Compare(x, y, static unit => unit.NumLearnedPassives);

    /// <summary>Units of the same value keep the usual order.</summary>
    static int Compare(int x, int y, Func<UIUnitData, int> valueOf)
    {
        var a = DataArray[x];
        var b = DataArray[y];
        // Settled before the direction is applied, so that empty places come first in descending
        // lists too.
        if (a is null or { id: 0 } || b is null or { id: 0 }) return CompareUnitByEmpty(a, b);
        var difference = valueOf(a).CompareTo(valueOf(b));
        // The direction turns the tie-break as well: at equal levels, orders 3 and 5 give −1
        // ascending and 1 descending.
        return (difference != 0 ? difference : a.order.CompareTo(b.order)) * sortOrderDirection;
    }

    /// <summary>
    /// False sorts before true: an empty a against a filled b gives −1, two empty ones give 0.
    /// </summary>
    static int CompareUnitByEmpty(UIUnitData? a, UIUnitData? b) => (a is { id: not 0 }).CompareTo(b is { id: not 0 });
}
