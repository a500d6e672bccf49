using Tessary.Constants.Game;
using Tessary.Util;

namespace Tessary.UI.Data;

public partial class ItemDataHolder : DataHolder<UIItemData>
{
    /// <summary>Fills in what the master tables say of the item; nothing when they don't know it.</summary>
    public static void InitFromMaster(ref UIItemData itemData)
    {
        switch (itemData.itemType)
        {
            case CmnItemType.CmnItemTypeItemEquip when MasterUtil.TryGetItemEquipMst(out var row, itemData.id):
                var equipment = MasterUtil.GetItemEquipMstAccessor();
                Describe(itemData, EquipTypeToCategory(row.EQUIP_TYPE), row.NAMEValue(equipment), row.NAME_SHORTValue(equipment),
                    row.EQUIP_TYPE, row.RARE);
                itemData.equipParams = SplitParamString(row.PARAMETER_INFOValue(equipment), ':');
                itemData.resistElms = SplitParamString(row.RESIST_ELEM_INFOValue(equipment), ':');
                itemData.resistStats = SplitParamString(row.RESIST_STATUS_INFOValue(equipment), ':');
                break;
            case CmnItemType.CmnItemTypeItemMaterial when MasterUtil.TryGetItemMaterialMst(out var row, itemData.id):
                var materials = MasterUtil.GetItemMaterialMstAccessor();
                Describe(itemData, ItemCategory.Material, row.NAMEValue(materials), row.NAME_SHORTValue(materials),
                    row.MATERIAL_TYPE, row.RARE);
                (itemData.subCategory, itemData.canSell, itemData.zelSell) = (row.CATEGORY, row.SELL_TYPE == 1, row.ZEL_SELL);
                break;
            case CmnItemType.CmnItemTypeItemImportant when MasterUtil.TryGetItemImportantMst(out var row, itemData.id):
                var importants = MasterUtil.GetItemImportantMstAccessor();
                Describe(itemData, ItemCategory.Important, row.NAMEValue(importants), row.NAME_SHORTValue(importants));
                itemData.subCategory = row.CATEGORY;
                break;
            case CmnItemType.CmnItemTypeItemUnitSoul when MasterUtil.TryGetItemUnitSoulMst(out var row, itemData.id):
                var souls = MasterUtil.GetItemUnitSoulMstAccessor();
                Describe(itemData, ItemCategory.UnitSoul, row.NAMEValue(souls), row.NAME_SHORTValue(souls));
                break;
            case CmnItemType.CmnItemTypeBeast when MasterUtil.TryGetBeastMst(out var row, itemData.id):
                var beasts = MasterUtil.GetBeastMstAccessor();
                Describe(itemData, ItemCategory.Summon, row.NAMEValue(beasts), row.NAME_SHORTValue(beasts));
                break;
        }
    }

    public static ItemCategory EquipTypeToCategory(int equipType) =>
        UIConst.IsWeaponType((EquipType)equipType) ? ItemCategory.Weapon
        : UIConst.IsArmorType((EquipType)equipType) ? ItemCategory.Armor
        : UIConst.IsAccessoryType((EquipType)equipType) ? ItemCategory.Accessory : ItemCategory.None;

    static void Describe(UIItemData item, ItemCategory category, string? name, string? nameShort, int subType = -1, int rarity = -1)
    {
        (item.category, item.name, item.nameShort) = (category, name ?? "", nameShort ?? "");
        (item.subType, item.rarity) = (subType, rarity);
    }
}
