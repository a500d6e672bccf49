using Tessary.Constants.Game;
using Tessary.Data;
using Vantrel;

namespace Tessary.Util;

public static partial class ItemUtil
{
    /// <summary>An item's own id, or a soul's colour.</summary>
    public static int GetTypicalId(ItemParam itemParam) =>
        itemParam.type == CmnItemType.CmnItemTypeSoul ? itemParam.extType : itemParam.itemID;

    public static string? GetTypicalName(ItemParam itemParam, bool isShort) =>
        GetTypicalName(itemParam.type, GetTypicalId(itemParam), isShort);

    /// <summary>Null for what doesn't exist.</summary>
    public static string? GetTypicalName(CmnItemType itemType, int id, bool isShort)
    {
        switch (itemType)
        {
            case CmnItemType.CmnItemTypeUnitDress:
                var dress = MasterUtil.GetUnitDressMst(id);
                return MasterUtil.GetUnitDressMstAccessor().GetString(isShort ? dress.NAME_SHORT : dress.NAME);
            case CmnItemType.CmnItemTypeArk:
                var ark = MasterUtil.GetArkMst(id);
                return MasterUtil.GetArkMstAccessor().GetString(isShort ? ark.NAME_SHORT : ark.NAME);
            case CmnItemType.CmnItemTypeItemEquip:
                var equip = MasterUtil.GetItemEquipMst(id);
                return MasterUtil.GetItemEquipMstAccessor().GetString(isShort ? equip.NAME_SHORT : equip.NAME);
            case CmnItemType.CmnItemTypeItemMaterial:
                var material = MasterUtil.GetItemMaterialMst(id);
                return MasterUtil.GetItemMaterialMstAccessor().GetString(isShort ? material.NAME_SHORT : material.NAME);
            case CmnItemType.CmnItemTypeItemImportant:
                var important = MasterUtil.GetItemImportantMst(id);
                return MasterUtil.GetItemImportantMstAccessor().GetString(isShort ? important.NAME_SHORT : important.NAME);
            case CmnItemType.CmnItemTypeItemUnitSoul:
                var unitSoul = MasterUtil.GetItemUnitSoulMst(id);
                return MasterUtil.GetItemUnitSoulMstAccessor().GetString(isShort ? unitSoul.NAME_SHORT : unitSoul.NAME);
            case CmnItemType.CmnItemTypeBeast:
                var beast = MasterUtil.GetBeastMst(id);
                return MasterUtil.GetBeastMstAccessor().GetString(isShort ? beast.NAME_SHORT : beast.NAME);
        }
        UiMsg? message = (itemType, (SoulType)id) switch
        {
            (CmnItemType.CmnItemTypeDia, _) => UiMsg.MSG_CMN_10000006,
            (CmnItemType.CmnItemTypeZel, _) => UiMsg.MSG_CMN_10000007,
            (CmnItemType.CmnItemTypeSoul, SoulType.SoulTypeBlue) => UiMsg.MSG_CMN_10000008,
            (CmnItemType.CmnItemTypeSoul, SoulType.SoulTypeRed) => UiMsg.MSG_CMN_10000009,
            (CmnItemType.CmnItemTypeFriendPoint, _) => UiMsg.MSG_UI_GACHA_31100009,
            (CmnItemType.CmnItemTypeArenaPoint, _) => UiMsg.MSG_CMN_10000016,
            _ => null,
        };
        return message is { } known ? UiMsgUtil.GetUiMsg(known) : null;
    }

    /// <summary>False and "default" for a unit soul that doesn't exist.</summary>
    public static bool GetUnitSoulImageColorName(int unitsoulItemID, out string colorName)
    {
        var exists = MasterUtil.TryGetItemUnitSoulMst(out var row, unitsoulItemID);
        colorName = exists ? UnitUtil.GetUnitImageColorName(row.IMAGE_COLOR_TYPE) : "default";
        return exists;
    }

    /// <summary>False and white for a unit soul that doesn't exist.</summary>
    public static bool GetUnitSoulImageColor(int unitsoulItemID, out Color32 outColor)
    {
        var exists = MasterUtil.TryGetItemUnitSoulMst(out var row, unitsoulItemID);
        outColor = exists ? UnitUtil.GetUnitImageColor(row.IMAGE_COLOR_TYPE) : Color32.White;
        return exists;
    }
}
