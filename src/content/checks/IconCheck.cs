/*
 * Lists the pictures that rows of the master tables call for, as pairs of a table and a
 * NeededAsset; whether they exist is left to the caller. Run gathers the rows and settles the
 * number and the kinds of icon for each. Its paths end in the longer Icons, which turns a number
 * and a kind into a sprite name and an archive. Characters are reached through the rows that use
 * them, so one that none of these rows uses asks for no picture.
 */
using Tessary.Constants.Game;
using Tessary.UI;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;
using static Tessary.UI.IconCollectionType;

namespace Vantrel.Content.Checks;

/// <summary>
/// The pictures that the game asks for by the number of a row: without one, a list shows an empty square.
/// </summary>
static class IconCheck
{
    const string Archive = "ui";

    /// <summary>
    /// A kind with SpriteMultilingual needs its picture in both of these archives, so one row gives
    /// two assets; another kind gives one, in Archive.
    /// </summary>
    static readonly string[] languages = ["lang_ja", "lang_en"];

    const string Serial = "SERIAL_NUM";

    /// <summary>Tables whose rows each have their own, by the number in a column.</summary>
    static readonly (string Table, string Column, IconCollectionType[] Kinds)[] numbered =
    [
        ("ARK_MST", Serial, [ark, arkNameText]), ("BEAST_MST", Serial, [summon, beast]),
        ("DUNGEON_MST", Serial, [map, questTab]), ("AREA_FACILITY_MST", "AREA_FACILITY_ID", [facility]),
        ("ITEM_MATERIAL_MST", Serial, [material]), ("ITEM_IMPORTANT_MST", Serial, [important]),
        ("ITEM_UNIT_SOUL_MST", Serial, [unitSoul]), ("PASSIVE_SKILL_MST", Serial, [passive]),
        ("BUFF_MST", "BUFF_ICON_ID", [buff]),
    ];

    /// <summary>
    /// Duplicates stay in the result: two NPCs with the same character ask for its icons twice.
    /// OfType drops the nulls of members that have no row in ADV_CHARACTER_MST.
    /// </summary>
    public static IEnumerable<(string Table, NeededAsset Asset)> Run(MasterTables master) =>
        from icon in numbered.SelectMany(entry => master[entry.Table]
                .SelectMany(row => Icons(row, row.Number(entry.Column), entry.Kinds)))
            .Concat(master["NPC_MST"].SelectMany(row => IconsOfCharacter(row, master, unit, unitTab)))
            .Concat(master["MUSIC_CORPS_MST"]
                .Select(member => master.Find("ADV_CHARACTER_MST", member.Number("ADV_CHARACTER_ID")))
                .OfType<WrittenRow>().Concat(master["MONSTER_DICT_MST"])
                .SelectMany(row => IconsOfCharacter(row, master, monster)))
            .Concat(master["ITEM_EQUIP_MST"].SelectMany(static row => Icons(row, KindOf(row))))
            .Concat(master["SKILL_MST"].Where(static row => TypeOf(row) == SkillType.SkillTypeMagic)
                .SelectMany(static row => Icons(row, magic)))
            .Concat(master["UNIT_DRESS_MST"].Where(static row => row.Number("LIST_DISP") != 0)
                .SelectMany(row => IconsOfOutfit(row, master)))
        select (icon.Table, icon.Asset);

    static IEnumerable<(string Table, NeededAsset Asset)> IconsOfOutfit(WrittenRow outfit, MasterTables master)
    {
        // "1:25@2:26" leads to characters 25 and 26. An entry whose second part is missing, no
        // number or without a row is passed over.
        foreach (var entry in outfit["CHARACTER_INFO"].Split('@'))
            if (int.TryParse(entry.Split(':').ElementAtOrDefault(1), out var id)
                && master.Find("CHARACTER_MST", id) is { } character)
                foreach (var icon in Icons(character, unit, unitTab, unitdressNameText)) yield return icon;
        foreach (var word in outfit["SKILL_SLOT_INFO"].Split(':'))
            if (int.TryParse(word, out var id) && master.Find("SKILL_MST", id) is { } skill)
                foreach (var icon in Icons(skill, ability)) yield return icon;
        // This name goes by UNIT_DRESS_ID, while the icons above go by the SERIAL_NUM of their
        // character or skill.
        foreach (var icon in Icons(outfit, outfit.Number("UNIT_DRESS_ID"), cutinNameText)) yield return icon;
    }

    static IEnumerable<(string Table, NeededAsset Asset)> IconsOfCharacter(
        WrittenRow row, MasterTables master, params IconCollectionType[] kinds) =>
        master.Find("CHARACTER_MST", row.Number("CHARACTER_ID")) is { } character ? Icons(character, kinds) : [];

    static IEnumerable<(string Table, NeededAsset Asset)> Icons(WrittenRow row, params IconCollectionType[] kinds) =>
        Icons(row, row.Number(Serial), kinds);

    /// <summary>
    /// The table is named after the file of the row that is passed in, so an icon found through an
    /// NPC counts for the character's table and line, not for the NPC's.
    /// </summary>
    static IEnumerable<(string Table, NeededAsset Asset)> Icons(
        WrittenRow row, int number, params IconCollectionType[] kinds) =>
        from kind in kinds
        let collection = IconCollection.Of(kind)
        from archive in collection.SpriteMultilingual ? languages : [Archive]
        select (Path.GetFileNameWithoutExtension(row.File),
            new NeededAsset("", collection.NameOf(number)!, row.File, row.Line) { Archive = archive });

    static IconCollectionType KindOf(WrittenRow equipment)
    {
        var type = (EquipType)equipment.Number("EQUIP_TYPE");
        // What is neither armor nor accessory counts as a weapon, even a type that the enum lacks.
        return UIConst.IsArmorType(type) ? armor : UIConst.IsAccessoryType(type) ? accessory : weapon;
    }

    static SkillType TypeOf(WrittenRow skill) => (SkillType)skill.Number("SKILL_TYPE");
}
