using Tessary.Master;

namespace Tessary.UI.Data;

/// <summary>The products of dungeons' shops, by their ids in the shop.</summary>
public class QuestShopDataHolder : DataHolder<UIQuestShopData>
{
    public record struct InitData(InitData.ShopItem[] items)
    {
        public record struct ShopItem(int dungeonShopID, int itemID, CmnItemType cmnItemType);
    }

    /// <summary>What of it the player may see.</summary>
    public static List<InitData.ShopItem> GetShopItemList(List<DungeonShopMst> rows)
    {
        var items = new List<InitData.ShopItem>();
        var texts = MasterUtil.GetDungeonShopMstAccessor();
        foreach (var row in rows)
        {
            if (!DataManager.Instance.IsSwitch(row.SWITCH_NEEDValue(texts), true)) continue;
            var product = new PackedText(row.PRODUCT_INFOValue(texts));
            items.Add(new(row.DUNGEON_SHOP_ID, product.Number(1), (CmnItemType)product.Number(0)));
        }
        return items;
    }

    public static void InitAllData(InitData data)
    {
        foreach (var item in data.items)
            GetQuest(item.dungeonShopID, item.itemID, item.cmnItemType);
    }

    /// <summary>Item and type only count for a product that isn't known yet.</summary>
    public static UIQuestShopData GetQuest(int dungeonShopID, int itemId, CmnItemType cmnItemType)
    {
        if (!datas.TryGetValue(dungeonShopID, out var shop))
            shop = datas[dungeonShopID] = new() { dungeonShopID = dungeonShopID, id = itemId, type = cmnItemType };
        if (shop.modified) UpdateData(shop);
        return shop;
    }

    public static void UpdateData(UIQuestShopData shop)
    {
        shop.modified = false;
        var row = MasterUtil.GetDungeonShopMst(shop.dungeonShopID);
        var sold = row.SWITCH_COMPValue(MasterUtil.GetDungeonShopMstAccessor());
        (shop.price, shop.order) = (row.ZEL_BUY, row.DISPORDER);
        shop.isSoldOut = DataManager.Instance.IsSwitch(sold, true);
        if (shop.type is not (CmnItemType.CmnItemTypeItemEquip or CmnItemType.CmnItemTypeItemMaterial
            or CmnItemType.CmnItemTypeItemImportant))
            return;
        var item = new UIItemData { id = shop.id, itemType = shop.type };
        ItemDataHolder.InitFromMaster(ref item);
        (shop.name, shop.explain, shop.itemID) = (item.name, item.shortExplain, shop.id);
        shop.subCategory = item.subCategory;
        shop.status = [];
        if (shop.type == CmnItemType.CmnItemTypeItemEquip)
        {
            shop.equipType = (EquipType)item.subType;
            shop.status = GetStatuses(shop.equipType, item.equipParams);
        }
    }

    static UIQuestShopData.FeatureStatus[] GetStatuses(EquipType type, int[]? parameters) => Array.ConvertAll(
        UIConst.IsArmorType(type) ? FeatureOrder.Armor
            : UIConst.IsAccessoryType(type) ? FeatureOrder.AccessoryInDungeon : FeatureOrder.Weapon,
        status => new UIQuestShopData.FeatureStatus(status, parameters?.ElementAtOrDefault((int)status) ?? 0));
}
