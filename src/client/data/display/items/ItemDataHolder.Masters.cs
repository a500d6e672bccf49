/*
 * Copies the fixed facts of an item from the master tables into its record. InitFromMaster picks
 * the table by the item's type and looks the id up there. Equipment, materials and important items
 * go through a reader of their own, while unit souls and beasts are filled in on the spot. Each
 * path sets the names and kind with Describe, the two descriptions with Explain from a separate
 * table, and then the columns that only its table has. What the player owns isn't touched here, so
 * GetData runs this once for a new record and leaves the counts to UpdateData.
 */
using Tessary.Master;

namespace Tessary.UI.Data;

public partial class ItemDataHolder
{
    /// <summary>Of equipment and beasts, whose tables name no limit.</summary>
    const int MaxPossession = 9999;

    /// <summary>Fills in what the master tables say of the item; nothing when they don't know it.</summary>
    public static void InitFromMaster(ref UIItemData itemData)
    {
        // UIItemData is a class, so this is the caller's own object and the readers below fill it
        // in place. The ref parameter is never given another record.
        var item = itemData;
        switch (item.itemType)
        {
            // The lookup is part of the case: an id that the table lacks matches no case, and the
            // record keeps the values it was created with.
            case CmnItemType.CmnItemTypeItemEquip when MasterUtil.TryGetItemEquipMst(out var row, item.id):
                ReadEquipment(item, row, MasterUtil.GetItemEquipMstAccessor());
                break;
            case CmnItemType.CmnItemTypeItemMaterial when MasterUtil.TryGetItemMaterialMst(out var row, item.id):
                ReadMaterial(item, row, MasterUtil.GetItemMaterialMstAccessor());
                break;
            case CmnItemType.CmnItemTypeItemImportant when MasterUtil.TryGetItemImportantMst(out var row, item.id):
                ReadImportant(item, row, MasterUtil.GetItemImportantMstAccessor());
                break;
            case CmnItemType.CmnItemTypeItemUnitSoul when MasterUtil.TryGetItemUnitSoulMst(out var row, item.id):
                Describe(item, ItemCategory.UnitSoul, row.NAMEValue(), row.NAME_SHORTValue());
                Explain<ItemUnitSoulExplainMst>(
                    item, MasterConst.ItemUnitSoulExplainMstCrc32, static row => (row.EXPLAIN_SHORT, row.EXPLAIN_LONG));
                item.assetBundleID = row.ICON_AB_ID;
                item.maxPossession = row.MAX_POSSESSION;
                break;
            case CmnItemType.CmnItemTypeBeast when MasterUtil.TryGetBeastMst(out var row, item.id):
                Describe(item, ItemCategory.Summon, row.NAMEValue(), row.NAME_SHORTValue());
                Explain<BeastExplainMst>(
                    item, MasterConst.BeastExplainMstCrc32, static row => (row.EXPLAIN_SHORT, row.EXPLAIN_LONG));
                item.assetBundleID = row.ICON_AB_ID;
                item.maxPossession = MaxPossession;
                item.summonSkillID = row.SKILL_ID;
                break;
        }
    }

    /// <summary>
    /// The accessor passed in belongs to the same table as the row, and the Value methods use it to
    /// turn the row's columns into text.
    /// </summary>
    static void ReadEquipment(UIItemData item, ItemEquipMst row, Accessor<ItemEquipMst> texts)
    {
        // The table has one number for the kind of equipment. It is kept as the subtype and also
        // decides between weapon, armor and accessory.
        Describe(item, EquipTypeToCategory(row.EQUIP_TYPE), row.NAMEValue(texts), row.NAME_SHORTValue(texts),
            row.EQUIP_TYPE, row.RARE);
        Explain<ItemEquipExplainMst>(
            item, MasterConst.ItemEquipExplainMstCrc32, static row => (row.EXPLAIN_SHORT, row.EXPLAIN_LONG));
        item.assetBundleID = row.ICON_AB_ID;
        item.maxPossession = MaxPossession;
        item.enchantElemType = row.ELEM;
        item.equipParams = SplitParamString(row.PARAMETER_INFOValue(texts), UtilityConst.Colon);
        item.resistElms = SplitParamString(row.RESIST_ELEM_INFOValue(texts), UtilityConst.Colon);
        item.resistStats = SplitParamString(row.RESIST_STATUS_INFOValue(texts), UtilityConst.Colon);
    }

    /// <summary>
    /// Unlike equipment, materials take their limit on possession and their sale values from the
    /// row.
    /// </summary>
    static void ReadMaterial(UIItemData item, ItemMaterialMst row, Accessor<ItemMaterialMst> texts)
    {
        Describe(item, ItemCategory.Material, row.NAMEValue(texts), row.NAME_SHORTValue(texts),
            row.MATERIAL_TYPE, row.RARE);
        Explain<ItemMaterialExplainMst>(
            item, MasterConst.ItemMaterialExplainMstCrc32, static row => (row.EXPLAIN_SHORT, row.EXPLAIN_LONG));
        item.assetBundleID = row.ICON_AB_ID;
        item.maxPossession = row.MAX_POSSESSION;
        item.itemParam = row.PARAM;
        item.subCategory = row.CATEGORY;
        // Only 1 allows a sale; any other SELL_TYPE leaves canSell false, though zelSell is still
        // filled in.
        item.canSell = row.SELL_TYPE == 1;
        item.zelSell = row.ZEL_SELL;
    }

    static void ReadImportant(UIItemData item, ItemImportantMst row, Accessor<ItemImportantMst> texts)
    {
        Describe(item, ItemCategory.Important, row.NAMEValue(texts), row.NAME_SHORTValue(texts));
        Explain<ItemImportantExplainMst>(
            item, MasterConst.ItemImportantExplainMstCrc32, static row => (row.EXPLAIN_SHORT, row.EXPLAIN_LONG));
        item.assetBundleID = row.ICON_AB_ID;
        item.maxPossession = row.MAX_POSSESSION;
        // The parameter is text in this table and a number in that of materials. TryParse writes 0
        // when it can't read the text, so "12" gives 12 and an empty text gives 0.
        _ = int.TryParse(row.PARAMValue(texts), CultureInfo.InvariantCulture, out item.itemParam);
        item.subCategory = row.CATEGORY;
        item.importantCategory = (ImportantItemType)row.IMPORTANT_TYPE;
        item.serialNum = row.SERIAL_NUM;
        item.listInvisible = row.LIST_INVISIBLE == 1;
    }

    /// <summary>
    /// Writes all five fields, whatever they held. A caller that leaves out subType and rarity gets
    /// −1 for both, which marks an item without them.
    /// </summary>
    static void Describe(
        UIItemData item, ItemCategory category, string? name, string? nameShort, int subType = -1, int rarity = -1)
    {
        item.category = category;
        item.name = name ?? "";
        item.nameShort = nameShort ?? "";
        item.subType = subType;
        item.rarity = rarity;
    }

    /// <summary>
    /// The explain tables differ in row type but are all looked up by the item's id. The columns
    /// function picks the brief and the full text from a row, in that order; swapping them would
    /// swap the short and long explanations.
    /// </summary>
    static void Explain<T>(UIItemData item, uint crc, Func<T, (uint Brief, uint Full)> columns) where T : unmanaged
    {
        var texts = MasterUtil.GetAccessor<T>(typeof(T), crc);
        MasterUtil.GetMst(texts, item.id, out var row);
        // What the row holds are handles to texts, which have to be resolved by the accessor that
        // the row came from.
        var (brief, full) = columns(row);
        item.shortExplain = texts.GetString(brief) ?? "";
        item.longExplain = texts.GetString(full) ?? "";
    }
}
