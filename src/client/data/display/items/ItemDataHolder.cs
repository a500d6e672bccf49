/*
 * Keeps one shared record for each pair of item type and id. GetData makes a record when it is
 * first asked for, fills it from the master tables and then from the player's data, and hands out
 * that same object from then on. When DataHolders reports a change, the player's part of every
 * record is written anew in place, so screens that hold a record see the new numbers. The lists by
 * kind are built from the keys of the player's tables and go through GetData too, so they share
 * these records.
 */
namespace Tessary.UI.Data;

/// <summary>Items of every kind. The lists hold those that the player has, or once had.</summary>
public partial class ItemDataHolder : DataHolder<UIItemData>
{
    /// <summary>
    /// The type is part of the key because ids are looked up per type: material 5 and beast 5 are
    /// two records.
    /// </summary>
    static readonly Dictionary<(CmnItemType Type, int Id), UIItemData> records =
        DataHolders.Create<(CmnItemType, int), UIItemData>();

    static readonly FromStore<UIItemData[]> equipment =
        List(CmnItemType.CmnItemTypeItemEquip, static () => Items.ItemEquipInfoList.Keys);
    static readonly FromStore<UIItemData[]> materials =
        List(CmnItemType.CmnItemTypeItemMaterial, static () => Items.ItemMaterialInfoList.Keys);
    static readonly FromStore<UIItemData[]> important =
        List(CmnItemType.CmnItemTypeItemImportant, static () => Items.ItemImportantInfoList.Keys);
    static readonly FromStore<UIItemData[]> unitSouls =
        List(CmnItemType.CmnItemTypeItemUnitSoul, static () => Items.ItemUnitSoulInfoList.Keys);
    static readonly FromStore<UIItemData[]> beasts =
        List(CmnItemType.CmnItemTypeBeast, static () => Items.BeastInfoList.Keys);

    /// <summary>Who wears what, by the item's id.</summary>
    static readonly FromStore<ILookup<int, (int UnitId, int DressId, bool IsAccessory)>> wearers = new(static () =>
    {
        // Turns the data around: the store tells what each outfit wears, while records need to
        // know which outfits wear an item.
        var worn = new List<(int ItemId, int UnitId, int DressId, bool IsAccessory)>();
        var own = DataManager.Instance.UserUnit.PublicInfo;
        foreach (var dressId in own.UnitDressInfoList.Keys)
        {
            // An outfit without an equipment entry wears nothing that could be listed.
            if (!own.UnitDressEquipInfoList.TryGetValue(dressId, out var equip)) continue;
            // Has to come before the loop, which reads the item ids from equip.
            UnitUtil.DecodeEquipMasterIds(ref equip);
            var unitId = MasterUtil.GetUnitDressMst(dressId).UNIT_ID;
            // Counts on the order of EquipPos: the positions follow one another from weapon to
            // second accessory, with the accessories last. An outfit adds one entry for each
            // position.
            for (var pos = EquipPos.EquipPosWeapon; pos <= EquipPos.EquipPosAccessory2; pos++)
                worn.Add((equip.EquippedId.GetItemId(pos), unitId, dressId, pos >= EquipPos.EquipPosAccessory1));
        }
        // A lookup gives an empty sequence for an id it doesn't hold, so ReadOwners needs no check
        // for items that nobody wears.
        return worn.ToLookup(static item => item.ItemId, static item => (item.UnitId, item.DressId, item.IsAccessory));
    });

    static ItemDataHolder() => DataHolders.Changed += static () =>
    {
        // UpdateData mustn't add records, since that would break this enumeration. Master data
        // isn't read again.
        foreach (var item in records.Values) UpdateData(item);
    };

    public static UIItemData[] EquipItems => equipment.Value;
    public static UIItemData[] MaterialItems => materials.Value;
    public static UIItemData[] ImportantItems => important.Value;
    public static UIItemData[] UnitSouls => unitSouls.Value;
    public static UIItemData[] SummonItems => beasts.Value;

    static UserItem Items => DataManager.Instance.UserItem;

    public static bool hasAnyEquipments
    {
        get
        {
            // An entry can remain with a possession of 0, so having entries isn't enough.
            foreach (var info in Items.ItemEquipInfoList.Values)
                if (info.Possession > 0) return true;
            return false;
        }
    }

    /// <summary>Null for 0.</summary>
    public static UIItemData? GetData(int itemId, CmnItemType itemType)
    {
        if (itemId == 0) return null;
        DataHolders.Follow();
        if (records.TryGetValue((itemType, itemId), out var data)) return data;
        // The record is stored only after both steps are done, so an exception in either leaves no
        // half-filled one behind. An id that the master doesn't know still gets a record, with its
        // type and id.
        data = new() { id = itemId, itemType = itemType };
        InitFromMaster(ref data);
        UpdateData(data);
        return records[(itemType, itemId)] = data;
    }

    /// <summary>How many the player has now.</summary>
    public static int CountOf(CmnItemType itemType, int itemId) => GetData(itemId, itemType)?.possession ?? 0;

    /// <summary>
    /// Refreshes just what depends on the player, and runs both for new records and after each
    /// change. An id without an entry reads as the default one, which gives a possession of 0.
    /// </summary>
    static void UpdateData(UIItemData data)
    {
        switch (data.itemType)
        {
            case CmnItemType.CmnItemTypeItemEquip:
                var equip = Items.ItemEquipInfoList.GetValueOrDefault(data.id);
                data.possession = equip.Possession;
                data.isNew = IsNew(equip.NewRecord);
                ReadOwners(data);
                break;
            case CmnItemType.CmnItemTypeItemMaterial:
                var material = Items.ItemMaterialInfoList.GetValueOrDefault(data.id);
                data.possession = material.Possession;
                data.isNew = IsNew(material.NewRecord);
                break;
            case CmnItemType.CmnItemTypeItemImportant:
                var important = Items.ItemImportantInfoList.GetValueOrDefault(data.id);
                data.possession = important.Possession;
                data.isNew = IsNew(important.NewRecord);
                break;
            case CmnItemType.CmnItemTypeItemUnitSoul:
                data.possession = Items.ItemUnitSoulInfoList.GetValueOrDefault(data.id).Possession;
                break;
            case CmnItemType.CmnItemTypeBeast:
                // Beasts are owned or not, without a count. Like unit souls, they leave isNew as
                // it is.
                data.possession = Items.BeastInfoList.ContainsKey(data.id) ? 1 : 0;
                break;
        }

        bool IsNew(int gains) => SeenBelongings.IsNew(data.itemType, data.id, gains);
    }

    /// <summary>Finds out which outfits wear it.</summary>
    static void ReadOwners(UIItemData item)
    {
        // The record is reused, so the owners found last time must go first, or an item taken off
        // would still show its wearer.
        item.ownerUnit = item.ownerDressId = 0;
        item.accessoryOwners?.Clear();
        foreach (var (unitId, dressId, isAccessory) in wearers.Value[item.id])
        {
            // With several wearers the last one stays: an accessory on outfits 3 and then 7 ends
            // with ownerDressId 7, while accessoryOwners names both. An outfit that wears it in
            // both positions is listed twice.
            item.ownerUnit = unitId;
            item.ownerDressId = dressId;
            if (isAccessory) item.AddAccessoryOwner(unitId, dressId);
        }
    }

    public static ItemCategory EquipTypeToCategory(int equipType) =>
        UIConst.IsWeaponType((EquipType)equipType) ? ItemCategory.Weapon
        : UIConst.IsArmorType((EquipType)equipType) ? ItemCategory.Armor
        : UIConst.IsAccessoryType((EquipType)equipType) ? ItemCategory.Accessory : ItemCategory.None;

    /// <summary>
    /// The ids come as a function so that the keys are read when the list is built, not when the
    /// class is set up. OfType drops the null that GetData returns for id 0.
    /// </summary>
    static FromStore<UIItemData[]> List(CmnItemType type, Func<IEnumerable<int>> ids) =>
        new(() => [.. ids().Select(id => GetData(id, type)).OfType<UIItemData>()]);
}
