/*
 * Lists, for each kind of item, the factors it can be sorted by: a text number and a function that
 * reads the sort key from an item. UIItemList2.FactorsOf picks the list by category. The numbers
 * of each SortFactor follow the positions in Factors, so both must be changed together.
 */
namespace Tessary.UI;

/// <summary>What beasts, unit souls and important items can be sorted by.</summary>
public class UIItemSortDialog : UISortDialogBase
{
    public enum SortFactor { ID = 0 }

    internal static readonly SortFactors<UIItemData> Factors = new((50000501, static item => item.id));
}

/// <summary>What weapons, armour and accessories can be sorted by.</summary>
public class UIItemSortEquipmentDialog : UISortDialogBase
{
    public enum SortFactor { ID = 0, Type = 1, Rarity = 2, HP = 3, MP = 4, STR = 5, DEF = 6, INT = 7, MND = 8 }

    internal static readonly SortFactors<UIItemData> Factors = new(
        (50000401, static item => item.id), (50000402, static item => item.subType),
        (50000403, static item => item.rarity), (50000404, Status(0)), (50000405, Status(1)), (50000406, Status(2)),
        (50000407, Status(3)), (50000408, Status(4)), (50000409, Status(5)));

    /// <summary>
    /// Items without equipParams, or with too few, sort as 0 rather than fail. The index is the
    /// factor's number less 3: DEF is 6 and reads values[3].
    /// </summary>
    static Func<UIItemData, long> Status(int index) =>
        item => item.equipParams is { } values && index < values.Length ? values[index] : 0;
}

/// <summary>What materials can be sorted by.</summary>
public class UIItemSortMaterialDialog : UISortDialogBase
{
    public enum SortFactor { ID = 0, Type = 1, Rarity = 2, Possession = 3, SellPrice = 4 }

    internal static readonly SortFactors<UIItemData> Factors = new(
        (50000501, static item => item.id), (50000502, static item => item.subType),
        (50000503, static item => item.rarity), (50000504, static item => item.possession),
        (50000505, static item => item.zelSell));
}
