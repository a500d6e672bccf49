/*
 * Draws a skill's icon with its role, cost and magic points, and gathers what the skill screens
 * share in showing a skill. SkillLooks hides the difference between magics and passives, which
 * keep their names, icons and records in separate tables; the icon goes through it for picture and
 * role mark. SkillIndicator places a sign beside a number of any length.
 */
using Ovrane.Localization;

namespace Tessary.UI.Unit;

/// <summary>A magic or passive by its picture, with the mark of its kind and what it costs.</summary>
public sealed class UIUnitSkillIcon : Component
{
    [Authored] Image skillIconImage;
    [Authored] ChangeSpriteImage skillTypeImage;
    [Authored] SceneObject skillParamRoot, magicParamRoot;
    [Authored] Label skillCostText, magicPointText;

    public static UIUnitSkillIcon CreateInstance(SceneObject template) => template.Copy().Get<UIUnitSkillIcon>()!;

    public void Setup(UISkillData skillData, bool isSkillParamVisible)
    {
        skillParamRoot.Active = isSkillParamVisible;
        // Only magics show magic points; the text below is filled for passives too, but its root
        // is hidden.
        magicParamRoot.Active = !skillData.isAutoSkill;
        skillCostText.ShowNumber(skillData.cost);
        magicPointText.ShowNumber(skillData.SkillMst.INVOKE_COST);
        skillTypeImage.ShowRole(skillData);
        skillData.LoadIcon(skillIconImage.Expect());
    }
}

/// <summary>A number with its sign close before it.</summary>
[AuthoredRecord]
public struct SkillIndicator
{
    /// <summary>
    /// The width allowed for one character, as a share of the font size.
    /// </summary>
    const float DigitWidth = 0.65f;

    public SceneObject root;
    public UIRect sign;
    public Label value;

    public readonly void Show(int number, bool show = true)
    {
        root.Active = show;
        value.ShowNumber(number);
        // The text must be set before this, since its length gives the width: three characters at
        // font size 20 take 20 * 3 * 0.65 = 39. The sign then moves to X = -39, so it follows the
        // number as it grows.
        var width = value.FontSize * value.Text.Length * DigitWidth;
        value.Owner.Rect.SizeDelta = value.Owner.Rect.SizeDelta with { X = width };
        sign.AnchoredPosition = sign.AnchoredPosition with { X = -width };
    }
}

/// <summary>What all skill screens show in the same way.</summary>
public static class SkillLooks
{
    extension(UISkillData skill)
    {
        // Passives use the full flavour text and magics the short one; a missing text becomes an
        // empty string.
        public string Description => (skill.isAutoSkill ? skill.flavorText : skill.flavorTextShort) ?? "";

        /// <summary>Its name in the player's language.</summary>
        public string ListName => LanguageManager.Instance.CurrentLang == Language.ja ? skill.name
            : skill.isAutoSkill ? skill.AutoSkillMst.NAME_MLValue() ?? ""
            : skill.SkillMst.NAME_MLValue() ?? "";

        public void LoadIcon(IconManager.LoadIconCallback arrived)
        {
            // Number and archive must come from the same table as the collection, because passives
            // and magics each have their own.
            var (collection, number, archive) = skill.isAutoSkill
                ? (IconCollectionType.passive, skill.AutoSkillMst.SERIAL_NUM, skill.AutoSkillMst.ICON_AB_ID)
                : (IconCollectionType.magic, skill.SkillMst.SERIAL_NUM, skill.SkillMst.ICON_AB_ID);
            UIPageManager.Instance.LoadIcon(collection, number, archive, arrived);
        }
    }

    /// <summary>Null for a skill that doesn't exist.</summary>
    public static UISkillData? Find(int id, bool isPassive) =>
        isPassive ? PassiveSkillDataHolder.GetData(id, true) : SkillDataHolder.GetData(id, true);

    /// <summary>
    /// The role is read from SkillMst for passives too, and isAutoSkill goes along to tell the two
    /// kinds apart.
    /// </summary>
    public static void ShowRole(this ChangeSpriteImage mark, UISkillData skill) =>
        mark.SetImageSprite(UnitUtil.GetSkillRoleIconId(skill.isAutoSkill, (SkillRole)skill.SkillMst.SKILL_ROLE));
}
