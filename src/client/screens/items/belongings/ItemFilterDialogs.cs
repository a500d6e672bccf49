/*
 * Declares, for each kind of item, the groups of switches that filter a list of them. A group
 * pairs the text numbers of its switches with a test that gets an item and the states of the
 * switches. The builders in ItemFilters make such pairs, and UIItemList2.GroupsOf picks a dialog's
 * Groups by category. Within a group the names, the values or places, and the states share one
 * index, so a switch moved in one array must be moved in the others.
 */
using Group = (int[] Messages, System.Func<Tessary.UI.Data.UIItemData, bool[], bool> Keeps);

namespace Tessary.UI;

/// <summary>For beasts, unit souls and important items: one switch that hides nothing.</summary>
public class UIItemFilterDialog : UIFilterDialogBase
{
    internal static readonly FilterGroups<UIItemData> Groups = new(([51000502], static (_, _) => true));
}

public class UIItemFilterWeaponDialog : UIFilterDialogBase
{
    const int NoElement = 30500112;

    /// <summary>
    /// The seventh name, NoElement, has the same index as ElementType.None, so items without an
    /// element have a switch of their own.
    /// </summary>
    internal static readonly FilterGroups<UIItemData> Groups = new(
        ItemFilters.Types(EquipType.EquipTypeSword, EquipType.EquipTypeCane),
        ItemFilters.OneOf([.. ItemFilters.ElementNames, NoElement], [1, 2, 3, 4, 5, 6, (int)ElementType.None],
            static item => item.enchantElemType));
}

public class UIItemFilterArmorDialog : UIFilterDialogBase
{
    internal static readonly FilterGroups<UIItemData> Groups = new(
        ItemFilters.Types(EquipType.EquipTypeArmor, EquipType.EquipTypeRobe), ItemFilters.ResistElement,
        ItemFilters.ResistBadStatus);
}

public class UIItemFilterAccessoryDialog : UIFilterDialogBase
{
    internal static readonly FilterGroups<UIItemData> Groups =
        new(ItemFilters.ResistElement, ItemFilters.ResistBadStatus);
}

public class UIItemFilterMaterialDialog : UIFilterDialogBase
{
    public enum MaterialCategory
    {
        MaterialCategoryUpgrade = 1,
        MaterialCategorySell = 2,
        MaterialCategoryExp = 3,
        MaterialCategorySp = 4,
    }

    /// <summary>The plainer rarities share one switch.</summary>
    const int PlainRarity = 3;

    static readonly int[] FilterButtonMsgIDsForMaterialType = [51000511, 51000512, 51000513, 51000514];
    static readonly int[] FilterButtonMsgIDsForRarity = [51000521, 51000522, 51000523, 51000524];

    /// <summary>
    /// The switches run upgrade, exp, sp, sell, not in the order of the enum's numbers: subCategory
    /// 2 is found at index 3 and named by 51000514. Rarities 1 to 3 become 3 and share index 0, 5
    /// gives index 2, and 0 or less becomes 0, which is not listed and fails the test.
    /// </summary>
    internal static readonly FilterGroups<UIItemData> Groups = new(
        ItemFilters.OneOf(FilterButtonMsgIDsForMaterialType,
            [
                (int)MaterialCategory.MaterialCategoryUpgrade, (int)MaterialCategory.MaterialCategoryExp,
                (int)MaterialCategory.MaterialCategorySp, (int)MaterialCategory.MaterialCategorySell,
            ], static item => item.subCategory),
        ItemFilters.OneOf(FilterButtonMsgIDsForRarity, [PlainRarity, 4, 5, 6],
            static item => item.rarity > 0 ? Math.Max(item.rarity, PlainRarity) : 0));
}

/// <summary>The groups of switches that several kinds of items share.</summary>
public static class ItemFilters
{
    const int EquipTypeNames = 10001300, ElementTypeNames = 10001100;

    /// <summary>
    /// Must stay above ResistElement, as BadStatusPlaces must above ResistBadStatus: static fields
    /// are set in the order of the text, and one further down would still be null when read.
    /// </summary>
    public static readonly int[] ElementNames = [.. Enumerable.Range(1, 6).Select(ElementTypeToName)];

    /// <summary>Where an item keeps its resistances, in the order in which they are shown.</summary>
    public static readonly int[] BadStatusPlaces = Array.ConvertAll(
        [
            BadStatusType.Poison, BadStatusType.Darkness, BadStatusType.Silence, BadStatusType.Curse,
            BadStatusType.Paralysis, BadStatusType.Sick,
        ], static type => (int)type - 1);

    public static readonly Group ResistElement = Resists(ElementNames, [0, 1, 2, 3, 4, 5],
        static item => item.resistElms);

    public static readonly Group ResistBadStatus =
        Resists([.. Enumerable.Range(51000120, 6)], BadStatusPlaces, static item => item.resistStats);

    /// <summary>The number of the text that names it, as the next.</summary>
    public static int EquipTypeToName(int equipType) => EquipTypeNames + equipType;

    public static int ElementTypeToName(int elementType) => ElementTypeNames + elementType;

    /// <summary>
    /// The types must be numbered without gaps. Both ends count: 3 to 5 gives 5 - 3 + 1 = 3
    /// switches. A subType outside the range gets index -1 in OneOf and fails.
    /// </summary>
    public static Group Types(EquipType first, EquipType last)
    {
        int[] types = [.. Enumerable.Range((int)first, last - first + 1)];
        return OneOf(Array.ConvertAll(types, EquipTypeToName), types, static item => item.subType);
    }

    /// <param name="values">What each switch stands for.</param>
    public static Group OneOf(int[] names, int[] values, Func<UIItemData, int> valueOf) =>
        (names, (item, pattern) => Array.IndexOf(values, valueOf(item)) is >= 0 and var index && pattern[index]);

    /// <summary>
    /// Passes an item if one switched-on resistance is above 0, so with all switches off nothing
    /// passes. A missing array counts as empty, and a place beyond its end as no resistance.
    /// </summary>
    static Group Resists(int[] names, int[] places, Func<UIItemData, int[]?> valuesOf) => (names, (item, pattern) =>
    {
        var values = valuesOf(item) ?? [];
        for (var i = 0; i < places.Length; i++)
            if (pattern[i] && places[i] < values.Length && values[places[i]] > 0) return true;
        return false;
    });
}
