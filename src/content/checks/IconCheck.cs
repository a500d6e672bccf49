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

    static readonly string[] languages = ["lang_ja", "lang_en"];

    /// <summary>Tables whose rows each have their own.</summary>
    static readonly (string Table, IconCollectionType[] Kinds)[] numbered =
    [
        ("ARK_MST", [ark, arkNameText]), ("BEAST_MST", [summon, beast]), ("DUNGEON_MST", [map, questTab]),
        ("ITEM_MATERIAL_MST", [material]), ("ITEM_IMPORTANT_MST", [important]), ("ITEM_UNIT_SOUL_MST", [unitSoul]),
        ("PASSIVE_SKILL_MST", [passive]),
    ];

    public static IEnumerable<(string Table, NeededAsset Asset)> Run(MasterTables master) =>
        from icon in numbered.SelectMany(entry => master[entry.Table].SelectMany(row => Icons(row, entry.Kinds)))
            .Concat(master["ITEM_EQUIP_MST"].SelectMany(static row => Icons(row, KindOf(row))))
            .Concat(master["SKILL_MST"].Where(static row => TypeOf(row) == SkillType.SkillTypeMagic)
                .SelectMany(static row => Icons(row, magic)))
            .Concat(master["UNIT_DRESS_MST"].Where(static row => row.Number("LIST_DISP") != 0)
                .SelectMany(row => IconsOfOutfit(row, master)))
        select (icon.Table, icon.Asset);

    static IEnumerable<(string Table, NeededAsset Asset)> IconsOfOutfit(WrittenRow outfit, MasterTables master)
    {
        foreach (var entry in outfit["CHARACTER_INFO"].Split('@'))
            if (int.TryParse(entry.Split(':').ElementAtOrDefault(1), out var id)
                && master.Find("CHARACTER_MST", id) is { } character)
                foreach (var icon in Icons(character, unit, unitTab, unitdressNameText)) yield return icon;
        foreach (var word in outfit["SKILL_SLOT_INFO"].Split(':'))
            if (int.TryParse(word, out var id) && master.Find("SKILL_MST", id) is { } skill)
                foreach (var icon in Icons(skill, ability)) yield return icon;
        foreach (var icon in Icons(outfit, outfit.Number("UNIT_DRESS_ID"), cutinNameText)) yield return icon;
    }

    static IEnumerable<(string Table, NeededAsset Asset)> Icons(WrittenRow row, params IconCollectionType[] kinds) =>
        Icons(row, row.Number("SERIAL_NUM"), kinds);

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
        return UIConst.IsArmorType(type) ? armor : UIConst.IsAccessoryType(type) ? accessory : weapon;
    }

    static SkillType TypeOf(WrittenRow skill) => (SkillType)skill.Number("SKILL_TYPE");
}
