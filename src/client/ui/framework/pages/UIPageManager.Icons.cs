/*
 * Turns an item, a serial number or a resource id into a picture's name and archive, and hands the
 * request to the IconManager of its collection. The overloads for items go through FindIcon to the
 * one for serial numbers; that one and the one for resources meet in Load. Load makes a manager on
 * the first request for a collection and starts its loader when it is idle. A request whose name
 * can't be found ends silently, without its callback being called.
 */
using Ovrane.Localization;

namespace Tessary.UI;

/// <summary>Where screens ask for the pictures of whatever the player can own.</summary>
public sealed partial class UIPageManager
{
    const string LanguageArchive = "lang";
    const int DiaIcon = 1, ZelIcon = 2, BlueSoulIcon = 3, RedSoulIcon = 4, ArenaPointIcon = 5;
    /// <summary>
    /// Unlike the five numbers above, this one belongs to the important collection, not to etc.
    /// </summary>
    const int FriendPointIcon = 700910;

    readonly Dictionary<IconCollectionType, IconManager> iconManagerList = [];

    /// <summary>By the number in the icon's name.</summary>
    /// <param name="assetBundleID">Not needed: each collection knows its archive.</param>
    /// <param name="callback">In a later frame; whoever asked must look whether it still exists.</param>
    public void LoadIcon(IconCollectionType iconType, int serialNo, int assetBundleID,
        IconManager.LoadIconCallback callback)
    {
        var collection = IconCollection.Of(iconType);
        // No name means no callback either, so a caller must not rely on an answer to finish its
        // own work.
        if (collection.NameOf(serialNo) is not { } name) return;
        Load(iconType, serialNo, name, collection.SpriteObjectAssetBundleName, collection.NameOf(0)!, callback);
    }

    public void LoadIcon(CmnItemType itemType, int targetID, IconManager.LoadIconCallback callback)
    {
        var (kind, number) = FindIcon(itemType, targetID);
        LoadIcon(kind, number, 0, callback);
    }

    /// <summary>
    /// For souls the extra type tells blue from red, which is what FindIcon compares, so it is
    /// passed in place of the item's id.
    /// </summary>
    public void LoadIcon(ItemParam itemParam, IconManager.LoadIconCallback callback) =>
        LoadIcon(itemParam.type, itemParam.type == CmnItemType.CmnItemTypeSoul ? itemParam.extType : itemParam.itemID,
            callback);

    /// <summary>For pictures that the resource table names. Nothing happens when it lacks them.</summary>
    public void LoadIcon(IconCollectionType iconType, int resourceID, IconManager.LoadIconCallback callback)
    {
        if (!MasterUtil.GetResourceFile(resourceID, out var name, out var archive)) return;
        // The table's "lang" only marks a picture that differs by language; the real archive
        // depends on the language in use now.
        if (archive == LanguageArchive) archive = LanguageManager.Instance.GetCurrentBundleName();
        Load(iconType, resourceID, name, archive ?? "", name, callback);
    }

    /// <summary>
    /// The manager stays in the dictionary and serves later requests; a collection that was never
    /// asked for is passed over.
    /// </summary>
    public void UnloadIcon(IconCollectionType iconType) => iconManagerList.GetValueOrDefault(iconType)?.Unload();

    void Load(IconCollectionType type, int id, string name, string archive, string defaultName,
        IconManager.LoadIconCallback callback)
    {
        if (!iconManagerList.TryGetValue(type, out var icons))
        {
            // The default name and archive are fixed by the first request for the collection.
            // Later requests bring their own name and archive but don't change these defaults.
            iconManagerList[type] = icons = new IconManager(archive, IconCollection.Of(type).SpriteObjectName)
            {
                defaultIconName = defaultName, defaultBundleName = archive,
            };
        }
        icons.LoadIcon(id, name, archive, callback);
        // The request is handed over first, then the loader is started only if the manager isn't
        // busy, so that a second loader isn't started beside a running one.
        if (!icons.isBusy) StartRoutine(icons.StartLoader());
    }

    /// <summary>
    /// A unit dress is looked up through its character, so dresses that lead to the same character
    /// share a picture. Types without a case, and souls that are neither blue nor red, end at
    /// number 0 of etc, whose name is also that collection's default.
    /// </summary>
    static (IconCollectionType Kind, int Number) FindIcon(CmnItemType type, int id) => type switch
    {
        CmnItemType.CmnItemTypeUnitDress =>
            (IconCollectionType.unit, MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(id, 0)).SERIAL_NUM),
        CmnItemType.CmnItemTypeArk => (IconCollectionType.ark, MasterUtil.GetArkMst(id).SERIAL_NUM),
        CmnItemType.CmnItemTypeDia => (IconCollectionType.etc, DiaIcon),
        CmnItemType.CmnItemTypeZel => (IconCollectionType.etc, ZelIcon),
        CmnItemType.CmnItemTypeItemEquip => FindEquipIcon(id),
        CmnItemType.CmnItemTypeItemMaterial =>
            (IconCollectionType.material, MasterUtil.GetItemMaterialMst(id).SERIAL_NUM),
        CmnItemType.CmnItemTypeItemImportant =>
            (IconCollectionType.important, MasterUtil.GetItemImportantMst(id).SERIAL_NUM),
        CmnItemType.CmnItemTypeItemUnitSoul =>
            (IconCollectionType.unitSoul, MasterUtil.GetItemUnitSoulMst(id).SERIAL_NUM),
        CmnItemType.CmnItemTypeBeast => (IconCollectionType.summon, MasterUtil.GetBeastMst(id).SERIAL_NUM),
        CmnItemType.CmnItemTypeSoul when id == (int)SoulType.SoulTypeBlue => (IconCollectionType.etc, BlueSoulIcon),
        CmnItemType.CmnItemTypeSoul when id == (int)SoulType.SoulTypeRed => (IconCollectionType.etc, RedSoulIcon),
        CmnItemType.CmnItemTypeFriendPoint => (IconCollectionType.important, FriendPointIcon),
        CmnItemType.CmnItemTypeArenaPoint => (IconCollectionType.etc, ArenaPointIcon),
        _ => (IconCollectionType.etc, 0),
    };

    static (IconCollectionType Kind, int Number) FindEquipIcon(int id)
    {
        var row = MasterUtil.GetItemEquipMst(id);
        // Armor, clothes and robes share one collection, and a type that isn't named here counts
        // as a weapon. The serial number is only meaningful together with the collection, so both
        // are returned.
        var kind = (EquipType)row.EQUIP_TYPE switch
        {
            EquipType.EquipTypeArmor or EquipType.EquipTypeClothes or EquipType.EquipTypeRobe =>
                IconCollectionType.armor,
            EquipType.EquipTypeAccessory => IconCollectionType.accessory,
            _ => IconCollectionType.weapon,
        };
        return (kind, row.SERIAL_NUM);
    }
}
