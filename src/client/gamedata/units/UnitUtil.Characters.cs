/*
 * Works out how a unit is pictured and reads small packed texts about units and items. A worn
 * armour gives a character index, the index picks one entry of the outfit's character list, and
 * the id in that entry leads to the offset for the screen in question. Image colours and their
 * names come from two lists that share one index. The remaining methods look through the player's
 * decks and units or unpack an item list.
 */
using Tessary.Master;

namespace Tessary.Util;

public static partial class UnitUtil
{
    /// <summary>Where a unit's picture stands.</summary>
    public enum CharSSType
    {
        Home = 0,
        Detail = 1,
        Viewer = 2,
        Dictionary = 3,
        Profile = 4,
        Get = 5,
    }

    /// <summary>By a character's image colour type.</summary>
    public static readonly IReadOnlyList<Color32> UnitImageType2Color =
        Array.ConvertAll<byte, Color32>([40, 40, 70, 100, 140, 150, 170, 180, 210, 255], red => new(red, 45, 150));

    /// <summary>
    /// Runs parallel to UnitImageType2Color, ten entries each. KnownColor checks against the length
    /// of this list alone, so a new name needs a colour at the same index.
    /// </summary>
    public static readonly IReadOnlyList<string> UnitImageType2Name =
        ["default", "gray", "l_blue", "red", "orange", "yellow", "green", "y_green", "blue", "purple"];

    public static Color32 GetUnitImageColor(int imageColorType) => UnitImageType2Color[KnownColor(imageColorType)];

    public static string GetUnitImageColorName(int imageColorType) => UnitImageType2Name[KnownColor(imageColorType)];

    public static int GetCharacterId(int unitDressId, int characterIdx) =>
        GetCharacterId(MasterUtil.GetUnitDressMst(unitDressId), characterIdx);

    /// <summary>The id of one of an outfit's characters; the first when it has fewer.</summary>
    public static int GetCharacterId(UnitDressMst row, int characterIdx)
    {
        var characters =
            row.CHARACTER_INFOValue()?.Split(UtilityConst.Atmark) ?? [];
        // The character id is the second number of an entry. With "1:2001@1:2002", index 1 gives
        // 2002, while an index outside the list, such as 5 or -1, falls back to 2001.
        return new PackedText(characters.ElementAtOrDefault(characterIdx) ?? characters.FirstOrDefault()).Number(1);
    }

    /// <summary>Which of its characters an outfit shows: armour can choose one.</summary>
    public static int GetCharacterIndex(EquipId equippedId) => GetCharacterIndexByArmorItem(equippedId.Armor);

    public static int GetCharacterIndexByArmorItem(int itemId)
    {
        if (itemId == 0) return 0;
        var armour = MasterUtil.GetItemEquipMst(itemId);
        var choice = new PackedText(armour.EXT_PARAMValue());
        // The armour's text counts characters from 1 and callers count from 0, so "1:3" gives
        // index 2. A first number other than 1, or a second that can't be read, leaves the first
        // character.
        return choice.Number(0) == 1 && choice.TryNumber(1, out var number) ? number - 1 : 0;
    }

    public static Vector3 GetUnitSSOffset(CharSSType ssType, int characterId)
    {
        var character = MasterUtil.GetCharacterMst(characterId);
        // The offset columns hold references that the accessor turns into text, so the switch
        // picks a column and one text is looked up and parsed.
        return PictureOffset.Read(MasterUtil.GetCharacterMstAccessor().GetString(ssType switch
        {
            CharSSType.Home => character.UNIT_SS_HOME_OFFSET,
            CharSSType.Detail => character.UNIT_SS_DETAIL_OFFSET,
            CharSSType.Viewer => character.UNIT_SS_VIEW_OFFSET,
            CharSSType.Dictionary => character.UNIT_SS_DICT_OFFSET,
            CharSSType.Profile => character.UNIT_SS_PROFILE_OFFSET,
            CharSSType.Get => character.UNIT_SS_GET_OFFSET,
            _ => 0,
        }));
    }

    /// <summary>The first unit of the first deck; 0 for none.</summary>
    public static int GetHomeUnitId() => DataManager.Instance.UserUnit.DeckInfoList is [var deck, ..]
        ? new PackedText(deck.UnitInfo?.Split(UtilityConst.Hyphen)[0]).Number(1)
        : 0;

    /// <summary>Finds the first unit with more than one outfit.</summary>
    public static bool CheckMultipleDress(out int unitId)
    {
        unitId = 0;
        foreach (var unit in UnitDataHolder.All)
        {
            if (unit.dressInfo.Count < 2) continue;
            unitId = unit.id;
            return true;
        }
        return false;
    }

    /// <param name="itemString">As in "40:1001:3-41:2002:1".</param>
    public static void UnpackIngradients(string? itemString, List<ItemParam> list)
    {
        // The caller's list is emptied first, so it can be used again, and a null text leaves it
        // empty.
        list.Clear();
        foreach (var piece in itemString?.Split(UtilityConst.Hyphen) ?? [])
        {
            var item = new PackedText(piece);
            // Shorter pieces are passed over without stopping the rest: "40:1001-41:2002:1" adds
            // the second item only.
            if (item.Count >= 3)
                list.Add(new()
                {
                    type = (CmnItemType)item.Number(0),
                    itemID = item.Number(1),
                    amount = item.Number(2),
                });
        }
    }

    /// <summary>
    /// Keeps both list lookups in range: types 0 to 9 stay as they are, and others, such as -1 or
    /// 10, become 0, "default".
    /// </summary>
    static int KnownColor(int imageColorType) =>
        imageColorType >= 0 && imageColorType < UnitImageType2Name.Count ? imageColorType : 0;
}
