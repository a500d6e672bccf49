namespace Tessary.Util;

/// <summary>Items as texts describe them: kind, id and amount, as in "41:1001:5".</summary>
public static partial class ItemUtil
{
    /// <summary>An item just as its text says.</summary>
    public record struct ItemInfo(CmnItemType ItemType, int ItemId, int Quantity);

    /// <summary>
    /// Souls and currencies keep their id apart, in the extra type; kinds that can't be owned read as nothing.
    /// </summary>
    public static ItemParam GetItemParam(CmnItemType cmnItemType, int id, int quantity) => cmnItemType switch
    {
        CmnItemType.CmnItemTypeUnitDress or CmnItemType.CmnItemTypeArk or CmnItemType.CmnItemTypeBeast
            or (>= CmnItemType.CmnItemTypeItemEquip and <= CmnItemType.CmnItemTypeItemUnitSoul) =>
            new() { type = cmnItemType, itemID = id, amount = quantity },
        CmnItemType.CmnItemTypeDia or CmnItemType.CmnItemTypeZel or CmnItemType.CmnItemTypeSoul =>
            new() { type = cmnItemType, amount = quantity, extType = id },
        _ => default,
    };

    public static ItemParam getItemParam(string? itemTypeInfo)
    {
        var item = Read(itemTypeInfo);
        return GetItemParam(item.ItemType, item.ItemId, item.Quantity);
    }

    /// <summary>Null for an empty text.</summary>
    public static ItemParam[]? GetItemParams(string? itemTypeInfo) =>
        string.IsNullOrEmpty(itemTypeInfo)
            ? null
            : Array.ConvertAll(itemTypeInfo.Split(UtilityConst.Connma), getItemParam);

    /// <summary>Null for an empty text.</summary>
    public static List<ItemInfo>? ExctactItemInfoList(string? iteminfoStr) =>
        string.IsNullOrEmpty(iteminfoStr)
            ? null
            : [.. iteminfoStr.Split(UtilityConst.Connma, StringSplitOptions.RemoveEmptyEntries).Select(Read)];

    /// <summary>
    /// Null, and a line in the log, for a text without an item and its amount: only a written 0 is free.
    /// </summary>
    public static ItemInfo? ReadPrice(string? text, string whose)
    {
        var numbers = new PackedText(text);
        if (numbers.TryNumber(0, out var type) && numbers.TryNumber(1, out var id)
            && numbers.TryNumber(2, out var quantity) && quantity >= 0)
            return new((CmnItemType)type, id, quantity);
        Log.Once($"{whose} is left out: its price \"{text}\" can't be read.");
        return null;
    }

    public static bool GetEquipPosFromEquipType(EquipType equipType, out EquipPos equipPos)
    {
        equipPos = equipType switch
        {
            >= EquipType.EquipTypeArmor and <= EquipType.EquipTypeRobe => EquipPos.EquipPosArmor,
            EquipType.EquipTypeAccessory => EquipPos.EquipPosAccessory1,
            _ => EquipPos.EquipPosWeapon,
        };
        return equipPos != EquipPos.EquipPosWeapon
            || equipType is >= EquipType.EquipTypeSword and <= EquipType.EquipTypeCane;
    }

    /// <summary>How many different pieces of equipment there are of each sort.</summary>
    public static void GetItemEqiupNum(
        Dictionary<int, ItemEquipInfo> equipment, out int weaponNum, out int armorNum, out int accNum)
    {
        weaponNum = armorNum = accNum = 0;
        foreach (var itemId in equipment.Keys)
        {
            if (!GetEquipPosFromEquipType((EquipType)MasterUtil.GetItemEquipMst(itemId).EQUIP_TYPE, out var pos))
                continue;
            switch (pos)
            {
                case EquipPos.EquipPosWeapon: weaponNum++; break;
                case EquipPos.EquipPosArmor: armorNum++; break;
                default: accNum++; break;
            }
        }
    }

    /// <summary>How many music scores the player has not looked at yet.</summary>
    public static int GetNewMusicScoreNum()
    {
        var count = 0;
        foreach (var item in DataManager.Instance.UserItem.ItemImportantInfoList.Values)
        {
            var row = MasterUtil.GetItemImportantMst(item.ItemImportantID);
            if (row.IMPORTANT_TYPE == (int)ImportantItemType.ImportantScore
                && SeenBelongings.IsNew(CmnItemType.CmnItemTypeItemImportant, item.ItemImportantID, item.NewRecord))
                count++;
        }
        return count;
    }

    static ItemInfo Read(string? text)
    {
        var numbers = new PackedText(text);
        return new((CmnItemType)numbers.Number(0), numbers.Number(1), numbers.Number(2));
    }
}
