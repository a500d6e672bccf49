namespace Tessary.UI.Data;

/// <summary>
/// The player's items, a list for each kind. When the server has sent items of a kind, its list is cleared and fills
/// anew.
/// </summary>
public partial class ItemDataHolder : DataHolder<UIItemData>
{
    public static readonly List<UIItemData> EquipItems = [];
    public static readonly List<UIItemData> MaterialItems = [];
    public static readonly List<UIItemData> ImportantItems = [];
    public static readonly List<UIItemData> UnitSouls = [];
    public static readonly List<UIItemData> SummonItems = [];

    static ItemDataHolder() => DataHolders.Cleared += ClearAll;

    static UserItem Items => DataManager.Instance.UserItem;

    public static bool hasAnyEquipments
    {
        get
        {
            foreach (var info in Items.ItemEquipInfoList.Values)
            {
                if (info.Possession > 0) return true;
            }
            return false;
        }
    }

    /// <summary>Null for 0. An item that the player doesn't have is a new record each time.</summary>
    /// <param name="subType">The kind of equipment; −1 for any.</param>
    /// <param name="isUpdate">Reads again how many there are.</param>
    public static UIItemData? GetData(int itemId, CmnItemType itemType, int subType = -1, bool isUpdate = false)
    {
        if (!FindByID(itemId, itemType, subType, out var data))
        {
            if (itemId == 0) return null;
            data = new() { id = itemId, itemType = itemType, modified = true };
            InitFromMaster(ref data);
        }
        if ((data.modified || isUpdate) && UpdateData(data) && !FindByID(itemId, itemType, -1, out _))
            ListOf(itemType)!.Add(data);
        return data;
    }

    public static bool FindByID(int itemId, CmnItemType itemType, int subType, out UIItemData data)
    {
        data = null!;
        return itemId != 0 && ListOf(itemType) is { } list
            && FindItem(list, itemId, out data, itemType == CmnItemType.CmnItemTypeItemEquip ? subType : -1);
    }

    /// <param name="subType">−1 for any.</param>
    public static bool FindItem(List<UIItemData> list, int id, out UIItemData data, int subType = -1)
    {
        foreach (var item in list)
        {
            if (item.id != id || (subType != -1 && item.subType != subType)) continue;
            data = item;
            return true;
        }
        data = null!;
        return false;
    }

    /// <summary>Reads how many the player has; false for an item that the server hasn't told of.</summary>
    public static bool UpdateData(UIItemData data)
    {
        (data.possession, data.modified) = (0, false);
        switch (data.itemType)
        {
            case CmnItemType.CmnItemTypeItemEquip when Items.ItemEquipInfoList.TryGetValue(data.id, out var info):
                (data.possession, data.isNew) = (info.Possession, info.NewRecord > 0);
                return true;
            case CmnItemType.CmnItemTypeItemMaterial when Items.ItemMaterialInfoList.TryGetValue(data.id, out var info):
                (data.possession, data.isNew) = (info.Possession, info.NewRecord > 0);
                return true;
            case CmnItemType.CmnItemTypeItemImportant
                when Items.ItemImportantInfoList.TryGetValue(data.id, out var info):
                (data.possession, data.isNew) = (info.Possession, info.NewRecord > 0);
                return true;
            case CmnItemType.CmnItemTypeItemUnitSoul when Items.ItemUnitSoulInfoList.TryGetValue(data.id, out var info):
                data.possession = info.Possession;
                return true;
            case CmnItemType.CmnItemTypeBeast when Items.BeastInfoList.ContainsKey(data.id):
                data.possession = 1;
                return true;
            default:
                return false;
        }
    }

    /// <summary>Lists everything that the player has; false when that is nothing.</summary>
    public static bool InitAllData()
    {
        Add(Items.ItemEquipInfoList.Keys, CmnItemType.CmnItemTypeItemEquip);
        Add(Items.ItemMaterialInfoList.Keys, CmnItemType.CmnItemTypeItemMaterial);
        Add(Items.ItemImportantInfoList.Keys, CmnItemType.CmnItemTypeItemImportant);
        Add(Items.ItemUnitSoulInfoList.Keys, CmnItemType.CmnItemTypeItemUnitSoul);
        Add(Items.BeastInfoList.Keys, CmnItemType.CmnItemTypeBeast);
        return Items.ItemEquipInfoList.Count + Items.ItemMaterialInfoList.Count + Items.ItemImportantInfoList.Count
            + Items.ItemUnitSoulInfoList.Count + Items.BeastInfoList.Count > 0;

        static void Add(IEnumerable<int> ids, CmnItemType type)
        {
            foreach (var id in ids)
                GetData(id, type);
        }
    }

    /// <summary>Lists the player's materials of one type.</summary>
    public static void InitFromMaterialType(int materialType)
    {
        foreach (var row in MasterUtil.GetItemMaterialMstAccessor())
        {
            if (row.MATERIAL_TYPE == materialType) GetData(row.ITEM_MATERIAL_ID, CmnItemType.CmnItemTypeItemMaterial);
        }
    }

    public static void ClearItemList(CmnItemType itemType) => ListOf(itemType)?.Clear();

    public static void ClearAll()
    {
        Clear();
        EquipItems.Clear();
        MaterialItems.Clear();
        ImportantItems.Clear();
        UnitSouls.Clear();
        SummonItems.Clear();
    }

    /// <summary>Finds out which outfit wears what.</summary>
    public static void UpdateEquipItemOwners()
    {
        InitAllData();
        UnitDataHolder.InitAllUnits();
        foreach (var item in EquipItems)
        {
            item.ownerUnit = item.ownerDressId = 0;
            item.accessoryOwners?.Clear();
        }
        foreach (var unit in UnitDataHolder.datas.Values)
        {
            foreach (var dress in unit.dressInfo)
            {
                var worn = dress.equipInfo.EquippedId;
                Own(worn.Weapon, unit.id, dress.UnitDressID);
                Own(worn.Armor, unit.id, dress.UnitDressID);
                foreach (var accessory in worn.Accessories ?? [])
                    Own(accessory, unit.id, dress.UnitDressID)?.AddAccessoryOwner(unit.id, dress.UnitDressID);
            }
        }

        static UIItemData? Own(int itemId, int unitId, int dressId)
        {
            if (GetData(itemId, CmnItemType.CmnItemTypeItemEquip) is not { } item) return null;
            (item.ownerUnit, item.ownerDressId) = (unitId, dressId);
            return item;
        }
    }

    public static ItemCategory EquipTypeToCategory(int equipType) =>
        UIConst.IsWeaponType((EquipType)equipType) ? ItemCategory.Weapon
        : UIConst.IsArmorType((EquipType)equipType) ? ItemCategory.Armor
        : UIConst.IsAccessoryType((EquipType)equipType) ? ItemCategory.Accessory : ItemCategory.None;

    static List<UIItemData>? ListOf(CmnItemType itemType) => itemType switch
    {
        CmnItemType.CmnItemTypeItemEquip => EquipItems,
        CmnItemType.CmnItemTypeItemMaterial => MaterialItems,
        CmnItemType.CmnItemTypeItemImportant => ImportantItems,
        CmnItemType.CmnItemTypeItemUnitSoul => UnitSouls,
        CmnItemType.CmnItemTypeBeast => SummonItems,
        _ => null,
    };
}
