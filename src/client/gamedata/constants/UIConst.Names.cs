/*
 * Holds tables that tie enum values to display names, icon places and effect numbers, with lookups
 * that search them row by row. Names of categories and equipment carry a Japanese and an English
 * text with a bar between them and pass through Wording.Of; parameter names are returned directly.
 * The weapon and armour lists are derived from EquipNames, so a new row there also changes
 * IsWeaponType or IsArmorType.
 */
using Ovrane.Localization;

namespace Tessary.UI;

/// <summary>What parameters, items and equipment are called, and their kinds.</summary>
public static partial class UIConst
{
    public readonly record struct ParamName(StatusIndex status, StatusType type, string name);

    public readonly record struct CategoryName(ItemCategory category, string name);

    public readonly record struct EquipName(EquipType type, EquipPos pos, string name);

    /// <param name="colorTrig">Colours the spirit's effect.</param>
    /// <param name="flashTrig">Lets it flash.</param>
    public readonly record struct SpiritEffectInfo(SpiritType type, int colorTrig, int flashTrig);

    /// <summary>In the order of their icons.</summary>
    public static readonly ParamName[] ParamNames =
    [
        new(StatusIndex.Hp, StatusType.Hp, "HP"),
        new(StatusIndex.Mp, StatusType.Mp, "MP"),
        new(StatusIndex.Atk, StatusType.Atk, "STR"),
        new(StatusIndex.Def, StatusType.Def, "DEF"),
        new(StatusIndex.Matk, StatusType.Mag, "INT"),
        new(StatusIndex.Mdef, StatusType.Mdef, "MND"),
    ];

    public static readonly CategoryName[] CategoryNames =
    [
        new(ItemCategory.Weapon, "武器|Weapons"),
        new(ItemCategory.Armor, "防具|Armour"),
        new(ItemCategory.Accessory, "アクセサリー|Trinkets"),
        new(ItemCategory.Summon, "召喚石|Beasts"),
        new(ItemCategory.Material, "素材|Materials"),
        new(ItemCategory.Important, "だいじなもの|Keepsakes"),
    ];

    /// <summary>
    /// The position decides which list a type joins, and the order of the rows becomes the order of
    /// that list.
    /// </summary>
    public static readonly EquipName[] EquipNames =
    [
        new(EquipType.EquipTypeSword, EquipPos.EquipPosWeapon, "剣|Sword"),
        new(EquipType.EquipTypeAxe, EquipPos.EquipPosWeapon, "斧|Axe"),
        new(EquipType.EquipTypeSpear, EquipPos.EquipPosWeapon, "槍|Spear"),
        new(EquipType.EquipTypeHammer, EquipPos.EquipPosWeapon, "槌|Hammer"),
        new(EquipType.EquipTypeBow, EquipPos.EquipPosWeapon, "弓|Bow"),
        new(EquipType.EquipTypeMachine, EquipPos.EquipPosWeapon, "機|Gadget"),
        new(EquipType.EquipTypeClaw, EquipPos.EquipPosWeapon, "爪|Claw"),
        new(EquipType.EquipTypeCane, EquipPos.EquipPosWeapon, "杖|Staff"),
        new(EquipType.EquipTypeArmor, EquipPos.EquipPosArmor, "鎧|Armour"),
        new(EquipType.EquipTypeClothes, EquipPos.EquipPosArmor, "服|Clothes"),
        new(EquipType.EquipTypeRobe, EquipPos.EquipPosArmor, "ロ|Robe"),
    ];

    /// <summary>
    /// Must stay below EquipNames: static fields are initialised in the order they are written, and
    /// the table would still be null further up.
    /// </summary>
    public static readonly EquipType[] WeaponSubTypes =
        [.. EquipNames.Where(static name => name.pos == EquipPos.EquipPosWeapon).Select(static name => name.type)];

    public static readonly EquipType[] ArmorSubTypes =
        [.. EquipNames.Where(static name => name.pos == EquipPos.EquipPosArmor).Select(static name => name.type)];

    /// <summary>
    /// Written out by hand, as EquipNames has no row for accessories to derive it from.
    /// </summary>
    public static readonly EquipType[] AccessorySubTypes = [EquipType.EquipTypeAccessory];

    /// <summary>
    /// The second number is the first plus 10 in each row, but the numbers don't follow the order
    /// of the rows: wind has 11 and 21, fire 12 and 22.
    /// </summary>
    public static readonly SpiritEffectInfo[] SpiritEffectInfos =
    [
        new(SpiritType.SpiritTypeFire, 12, 22),
        new(SpiritType.SpiritTypeWater, 13, 23),
        new(SpiritType.SpiritTypeForest, 15, 25),
        new(SpiritType.SpiritTypeWind, 11, 21),
        new(SpiritType.SpiritTypeIce, 14, 24),
        new(SpiritType.SpiritTypeSoil, 17, 27),
        new(SpiritType.SpiritTypeLight, 16, 26),
        new(SpiritType.SpiritTypeDark, 18, 28),
    ];

    /// <summary>
    /// The place in ParamNames is the icon's place, so Atk gives 2. FindIndex returns -1 for a
    /// status without a row, which becomes 0, the icon of HP.
    /// </summary>
    public static int StatusIndexToIconIndex(StatusIndex stat) =>
        Math.Max(0, Array.FindIndex(ParamNames, name => name.status == stat));

    /// <summary>
    /// Find returns a default struct when no row matches; its name is null, so the status itself is
    /// shown in brackets.
    /// </summary>
    public static string GetParamName(StatusIndex status) =>
        Array.Find(ParamNames, name => name.status == status).name ?? $"(status:{status})";

    /// <summary>
    /// The fallback for a category without a row goes through Wording.Of too, though it has no bar.
    /// </summary>
    public static string GetCategoryName(ItemCategory category) =>
        Wording.Of(Array.Find(CategoryNames, name => name.category == category).name ?? $"(category:{category})");

    public static string GetEquipTypeName(EquipType type) =>
        Wording.Of(Array.Find(EquipNames, name => name.type == type).name ?? $"(equipType:{type})");

    public static bool IsWeaponType(EquipType type) => WeaponSubTypes.Contains(type);

    public static bool IsArmorType(EquipType type) => ArmorSubTypes.Contains(type);

    public static bool IsAccessoryType(EquipType type) => AccessorySubTypes.Contains(type);
}
