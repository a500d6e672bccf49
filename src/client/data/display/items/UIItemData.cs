namespace Tessary.UI.Data;

/// <summary>An item as screens show it.</summary>
public partial class UIItemData : UIData
{
    /// <summary>An outfit that wears the item.</summary>
    public record struct OwnerParam(int unitId, int ownerDressId);

    public CmnItemType itemType;
    public ItemCategory category;
    /// <summary>The kind of equipment or material; −1 for other items.</summary>
    public int subType;
    /// <summary>Of materials and important items.</summary>
    public int subCategory;
    public bool canSell;
    /// <summary>In zel.</summary>
    public int zelSell;
    public int possession;
    public string shortExplain = "";
    public string longExplain = "";
    /// <summary>−1 for items without one.</summary>
    public int rarity;
    /// <summary>The player hasn't looked at it yet.</summary>
    public bool isNew;
    /// <summary>What equipment adds to each parameter, by <see cref="StatusIndex"/>.</summary>
    public int[]? equipParams;
    /// <summary>From fire to darkness, in percent.</summary>
    public int[]? resistElms;
    /// <summary>From poison to silence, in percent.</summary>
    public int[]? resistStats;

    /// <summary>The archive of its icon.</summary>
    public int assetBundleID;
    public int maxPossession;
    /// <summary>What it means depends on the kind of item.</summary>
    public int itemParam;
    public ImportantItemType importantCategory;
    public int serialNum;
    /// <summary>Lists leave it out.</summary>
    public bool listInvisible;
    /// <summary>The element of equipment.</summary>
    public int enchantElemType;
    public int[]? passiveSkills;
    /// <summary>Of beasts.</summary>
    public int summonSkillID;

    /// <summary>The unit that wears the equipment, and in the next one its outfit; 0 for none.</summary>
    public int ownerUnit;
    public int ownerDressId;
    /// <summary>All that wear the accessory; null until there is one.</summary>
    public List<OwnerParam>? accessoryOwners;

    public int numAccessoryOwners => accessoryOwners?.Count ?? 0;

    public bool hasPassiveSkills => passiveSkills is { Length: > 0 };

    /// <summary>A record with just what tells items apart in a list. It has no item type.</summary>
    public static UIItemData CreateCopyData(UIItemData source) => new()
    {
        id = source.id,
        category = source.category,
        subType = source.subType,
        subCategory = source.subCategory,
        possession = source.possession,
        name = source.name,
        nameShort = source.nameShort,
        nameMl = source.nameMl,
        rarity = source.rarity,
    };

    public void AddAccessoryOwner(int unitID, int dressID) => (accessoryOwners ??= []).Add(new(unitID, dressID));

    public void RemoveAccessoryOwner(int unitID, int dressID) => accessoryOwners?.Remove(new(unitID, dressID));

    /// <summary>The player has looked at it.</summary>
    public void ClearNewData()
    {
        if (!isNew) return;
        isNew = false;
        var items = DataManager.Instance.UserItem;
        SeenBelongings.See(itemType, id, itemType switch
        {
            CmnItemType.CmnItemTypeItemEquip => items.ItemEquipInfoList.GetValueOrDefault(id).NewRecord,
            CmnItemType.CmnItemTypeItemMaterial => items.ItemMaterialInfoList.GetValueOrDefault(id).NewRecord,
            CmnItemType.CmnItemTypeItemImportant => items.ItemImportantInfoList.GetValueOrDefault(id).NewRecord,
            _ => 0,
        });
    }
}
