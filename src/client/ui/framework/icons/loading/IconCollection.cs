/*
 * Maps each kind of icon to the sprite collection that holds it, to the archive of that collection
 * and to the pattern of its sprite names. Callers fetch an entry with Of, then turn an icon's
 * number into a sprite name with NameOf. Most entries come from Numbered, which derives both names
 * from one stem.
 */
using Ovrane.Localization;

namespace Tessary.UI;

/// <summary>Where the icons of a kind lie.</summary>
/// <param name="SpriteNameFormat">Takes the icon's number; none for icons that have a name of their own.</param>
/// <param name="SpriteMultilingual">Each language has its own.</param>
public readonly record struct IconCollection(string SpriteObjectName, string? SpriteNameFormat,
    bool SpriteMultilingual = false)
{
    /// <summary>
    /// Holds the collections that are the same in all languages.
    /// </summary>
    const string Archive = "ui";

    /// <summary>
    /// A kind must have an entry here before it is passed to Of. Entries written with new don't
    /// follow the naming of Numbered: their numbers aren't padded, so 7 gives ot_shop_crystal_bt_7,
    /// and banner has no pattern at all.
    /// </summary>
    static readonly Dictionary<IconCollectionType, IconCollection> all = new()
    {
        [IconCollectionType.unit] = Numbered("ot_unit_icon"),
        [IconCollectionType.unitTab] = Numbered("ot_unit_tab_icon"),
        [IconCollectionType.ark] = Numbered("ot_ark_icon"),
        [IconCollectionType.weapon] = Numbered("ot_item_icon_wep"),
        [IconCollectionType.armor] = Numbered("ot_item_icon_arm"),
        [IconCollectionType.accessory] = Numbered("ot_item_icon_acc"),
        [IconCollectionType.material] = Numbered("ot_item_icon_mat"),
        [IconCollectionType.important] = Numbered("ot_item_icon_imp"),
        [IconCollectionType.unitSoul] = Numbered("ot_unitsoul_icon"),
        [IconCollectionType.summon] = Numbered("ot_item_icon_smn"),
        [IconCollectionType.beast] = Numbered("ot_smn_icon"),
        [IconCollectionType.beastDeck] = Numbered("ot_smn_icon_deck"),
        [IconCollectionType.beastName] = Numbered("ot_smn_name_text", isMultilingual: true),
        [IconCollectionType.map] = Numbered("ot_map_icon"),
        [IconCollectionType.ability] = Numbered("ot_skill_icon_abl", digits: 8),
        [IconCollectionType.magic] = Numbered("ot_skill_icon_mgc"),
        [IconCollectionType.passive] = Numbered("ot_skill_icon_psv"),
        [IconCollectionType.etc] = Numbered("ot_item_icon_etc"),
        [IconCollectionType.buff] = Numbered("ot_buff_icon", digits: 5),
        [IconCollectionType.facility] = Numbered("ot_map_icon_facility", digits: 4),
        [IconCollectionType.Diamond] = new("ot_shopCollection", "ot_shop_crystal_bt_{0}"),
        [IconCollectionType.unitdressNameText] = Numbered("ot_unit_name_text", isMultilingual: true),
        [IconCollectionType.arkNameText] = Numbered("ot_ark_name_text", isMultilingual: true),
        [IconCollectionType.cutinNameText] = Numbered("ot_cutin_text", isMultilingual: true),
        [IconCollectionType.questTab] = Numbered("ot_quest_tab_icon"),
        [IconCollectionType.banner] = new("ot_bannerCollection", null),
        [IconCollectionType.monster] = Numbered("ot_monster_icon"),
        [IconCollectionType.tips] = new("ot_tipsCollection", "ot_tips_{0}", true),
        [IconCollectionType.unitSoulIcon] = Numbered("ot_item_icon_us"),
    };

    /// <summary>
    /// Worked out at each call, so the answer for a multilingual collection follows the language
    /// manager's current bundle and shouldn't be kept across a change of language.
    /// </summary>
    public string SpriteObjectAssetBundleName =>
        SpriteMultilingual ? LanguageManager.Instance.GetCurrentBundleName() : Archive;

    /// <summary>
    /// Throws KeyNotFoundException for a kind without an entry.
    /// </summary>
    public static IconCollection Of(IconCollectionType type) => all[type];

    /// <summary>Null for icons that have a name of their own.</summary>
    public string? NameOf(int number) => SpriteNameFormat is { } format
        ? string.Format(CultureInfo.InvariantCulture, format, number)
        : null;

    /// <summary>
    /// The doubled braces survive as single ones, so ot_unit_icon gives the collection
    /// ot_unit_iconCollection and the pattern ot_unit_icon_{0:D6}; number 42 then becomes
    /// ot_unit_icon_000042. D6 only pads: a number with more digits keeps them all.
    /// </summary>
    static IconCollection Numbered(string name, int digits = 6, bool isMultilingual = false) =>
        new($"{name}Collection", $"{name}_{{0:D{digits}}}", isMultilingual);
}
