/*
 * Builds the list of products that a dungeon's shop shows. GetProducts takes the dungeon's rows
 * from the master table, drops those whose needed switch isn't on, sorts the rest and hands each
 * to Read. Read unpacks the product's type and id, and for items it gets the texts through
 * ItemDataHolder; equipment also gets its statuses from GetStatuses. No result is kept here, so a
 * later call sees switches that have changed since.
 */
using Tessary.Master;

namespace Tessary.UI.Data;

/// <summary>The products of dungeons' shops.</summary>
public static class QuestShopDataHolder
{
    /// <summary>What the player may see of a dungeon's shop, in its order.</summary>
    public static List<UIQuestShopData> GetProducts(int dungeonId)
    {
        // The rows' texts are read through this accessor, so Read needs it along with the row.
        var texts = MasterUtil.GetDungeonShopMstAccessor();
        // The smallest DISPORDER comes first, unlike in the exchange and campaign shops, where the
        // largest does.
        return
        [
            .. from row in MasterUtil.GetDungeonShopMstList(dungeonId)
               where DataManager.Instance.IsSwitch(row.SWITCH_NEEDValue(texts), true)
               orderby row.DISPORDER
               select Read(row, texts),
        ];
    }

    static UIQuestShopData Read(DungeonShopMst row, Accessor<DungeonShopMst> texts)
    {
        // The type stands before the id, so "40:1234" would be type 40 and id 1234.
        var product = new PackedText(row.PRODUCT_INFOValue(texts));
        var shop = new UIQuestShopData
        {
            dungeonShopID = row.DUNGEON_SHOP_ID,
            id = product.Number(1),
            type = (CmnItemType)product.Number(0),
            price = row.ZEL_BUY,
            order = row.DISPORDER,
            isSoldOut = DataManager.Instance.IsSwitch(row.SWITCH_COMPValue(texts), true),
        };
        // Other types end here, with itemID 0, no name or explanation, and a null status.
        if (shop.type is not (CmnItemType.CmnItemTypeItemEquip or CmnItemType.CmnItemTypeItemMaterial
            or CmnItemType.CmnItemTypeItemImportant))
            return shop;
        var item = new UIItemData { id = shop.id, itemType = shop.type };
        ItemDataHolder.InitFromMaster(ref item);
        shop.name = item.name;
        shop.explain = item.shortExplain;
        shop.itemID = shop.id;
        shop.subCategory = item.subCategory;
        // Materials and important items keep this empty array, which tells them from the types
        // that returned above with null.
        shop.status = [];
        if (shop.type == CmnItemType.CmnItemTypeItemEquip)
        {
            shop.equipType = (EquipType)item.subType;
            shop.status = GetStatuses(shop.equipType, item.equipParams);
        }
        return shop;
    }

    /// <summary>
    /// What is neither armor nor accessory gets the order of weapons. A status's own number is its
    /// index in the parameters, and a missing array or a too short one gives 0, so each status of
    /// the order has an entry.
    /// </summary>
    static UIQuestShopData.FeatureStatus[] GetStatuses(EquipType type, int[]? parameters) => Array.ConvertAll(
        UIConst.IsArmorType(type) ? FeatureOrder.Armor
            : UIConst.IsAccessoryType(type) ? FeatureOrder.AccessoryInDungeon : FeatureOrder.Weapon,
        status => new UIQuestShopData.FeatureStatus(status, parameters?.ElementAtOrDefault((int)status) ?? 0));
}
