using Ovrane.Localization;

namespace Tessary.UI;

/// <summary>Where the icons of a kind lie.</summary>
/// <param name="SpriteNameFormat">Takes the icon's number; none for icons that have a name of their own.</param>
/// <param name="SpriteMultilingual">Each language has its own.</param>
readonly record struct IconCollection(string SpriteObjectName, string? SpriteNameFormat,
    bool SpriteMultilingual = false)
{
    const string Archive = "ui";

    static readonly IconCollection[] all =
    [
        Numbered("ot_unit_icon"),
        Numbered("ot_unit_tab_icon"),
        Numbered("ot_ark_icon"),
        Numbered("ot_item_icon_wep"),
        Numbered("ot_item_icon_arm"),
        Numbered("ot_item_icon_acc"),
        Numbered("ot_item_icon_mat"),
        Numbered("ot_item_icon_imp"),
        Numbered("ot_unitsoul_icon"),
        Numbered("ot_item_icon_smn"),
        Numbered("ot_smn_icon"),
        Numbered("ot_smn_icon_deck"),
        Numbered("ot_smn_name_text", isMultilingual: true),
        Numbered("ot_map_icon"),
        Numbered("ot_skill_icon_abl", digits: 8),
        Numbered("ot_skill_icon_mgc"),
        Numbered("ot_skill_icon_psv"),
        Numbered("ot_item_icon_etc"),
        Numbered("ot_buff_icon", digits: 5),
        Numbered("ot_map_icon_facility", digits: 4),
        new("ot_shopCollection", "ot_shop_crystal_bt_{0}"),
        Numbered("ot_unit_name_text", isMultilingual: true),
        Numbered("ot_ark_name_text", isMultilingual: true),
        Numbered("ot_cutin_text", isMultilingual: true),
        Numbered("ot_quest_tab_icon"),
        new("ot_bannerCollection", null),
        Numbered("ot_monster_icon"),
        new("ot_tipsCollection", "ot_tips_{0}", true),
        Numbered("ot_item_icon_us"),
    ];

    public string SpriteObjectAssetBundleName =>
        SpriteMultilingual ? LanguageManager.Instance.GetCurrentBundleName() : Archive;

    public static IconCollection Of(IconCollectionType type) => all[(int)type];

    static IconCollection Numbered(string name, int digits = 6, bool isMultilingual = false) =>
        new($"{name}Collection", $"{name}_{{0:D{digits}}}", isMultilingual);
}
