/*
 * Finds the display name of an item from its kind and id, and the picture colour of a unit soul.
 * Kinds with a master table go through Name, which reads the row and resolves its full or short
 * text, while currencies and souls have fixed wordings. An ItemParam is first reduced to kind and
 * id by GetTypicalId. The colour methods look up the unit soul's row and leave the translation of
 * its colour type to UnitUtil.
 */
namespace Tessary.Util;

public static partial class ItemUtil
{
    /// <summary>An item's own id, or a soul's colour.</summary>
    public static int GetTypicalId(ItemParam itemParam) =>
        itemParam.type == CmnItemType.CmnItemTypeSoul ? itemParam.extType : itemParam.itemID;

    /// <summary>
    /// A soul's name depends on its colour, which GetTypicalId takes from extType. Currencies are
    /// named by kind alone, and isShort makes no difference to them or to souls.
    /// </summary>
    public static string? GetTypicalName(ItemParam itemParam, bool isShort) =>
        GetTypicalName(itemParam.type, GetTypicalId(itemParam), isShort);

    /// <summary>Null for what doesn't exist.</summary>
    public static string? GetTypicalName(CmnItemType itemType, int id, bool isShort) => itemType switch
    {
        CmnItemType.CmnItemTypeUnitDress =>
            Name(MasterUtil.GetUnitDressMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeArk =>
            Name(MasterUtil.GetArkMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeItemEquip =>
            Name(MasterUtil.GetItemEquipMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeItemMaterial =>
            Name(MasterUtil.GetItemMaterialMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeItemImportant =>
            Name(MasterUtil.GetItemImportantMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeItemUnitSoul =>
            Name(MasterUtil.GetItemUnitSoulMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeBeast =>
            Name(MasterUtil.GetBeastMstAccessor(), id, isShort, static row => (row.NAME, row.NAME_SHORT)),
        CmnItemType.CmnItemTypeDia => Wording.Of(UiMsg.MSG_CMN_10000006),
        CmnItemType.CmnItemTypeZel => Wording.Of(UiMsg.MSG_CMN_10000007),
        CmnItemType.CmnItemTypeSoul when id == (int)SoulType.SoulTypeBlue => Wording.Of(UiMsg.MSG_CMN_10000008),
        CmnItemType.CmnItemTypeSoul when id == (int)SoulType.SoulTypeRed => Wording.Of(UiMsg.MSG_CMN_10000009),
        CmnItemType.CmnItemTypeFriendPoint => Wording.Of(UiMsg.MSG_UI_GACHA_31100009),
        CmnItemType.CmnItemTypeArenaPoint => Wording.Of(UiMsg.MSG_CMN_10000016),
        _ => null,
    };

    /// <summary>False and "default" for a unit soul that doesn't exist.</summary>
    public static bool GetUnitSoulImageColorName(int unitsoulItemID, out string colorName)
    {
        // The row's colour type is used only when the row was found; otherwise the caller still
        // gets a usable name and can tell by the result.
        var exists = MasterUtil.TryGetItemUnitSoulMst(out var row, unitsoulItemID);
        colorName = exists ? UnitUtil.GetUnitImageColorName(row.IMAGE_COLOR_TYPE) : "default";
        return exists;
    }

    /// <summary>False and white for a unit soul that doesn't exist.</summary>
    public static bool GetUnitSoulImageColor(int unitsoulItemID, out Color32 outColor)
    {
        // Same lookup as for the colour name, so both methods agree on which unit souls exist.
        var exists = MasterUtil.TryGetItemUnitSoulMst(out var row, unitsoulItemID);
        outColor = exists ? UnitUtil.GetUnitImageColor(row.IMAGE_COLOR_TYPE) : Color32.White;
        return exists;
    }

    /// <summary>
    /// Rows are unmanaged and can't hold strings, so names picks two text references from the row
    /// and the table resolves one. A new kind needs only its accessor and a lambda naming its two
    /// columns.
    /// </summary>
    static string? Name<T>(Accessor<T> table, int id, bool isShort, Func<T, (uint Full, uint Short)> names)
        where T : unmanaged
    {
        // The result of the lookup isn't looked at; for a missing id the name comes from whatever
        // row GetMst hands out.
        MasterUtil.GetMst(table, id, out var row);
        // The references are only valid with the table that the row came from, so both must use
        // the same accessor.
        return table.GetString(isShort ? names(row).Short : names(row).Full);
    }
}
