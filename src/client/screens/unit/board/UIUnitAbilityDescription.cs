/*
 * Fills the panel that explains one piece, picking by the icon's shape type which of five blocks
 * to show. Setup hides them all, reads the piece's first two numbers and fills the matching block.
 * Pieces that raise a number share ParameterizedAbility.Show, while skill pieces go through
 * DrawMagicPassiveAbility, which separates learning a skill from raising its level. What the two
 * numbers mean depends on the shape, so each case reads them in its own way.
 */
using Tessary.UI.Calc;
using static Tessary.Constants.Game.AbilityPieceType;
using static Tessary.UI.Unit.UIUnitAbilityIcon;

namespace Tessary.UI.Unit;

/// <summary>Tells what a piece gives.</summary>
public sealed class UIUnitAbilityDescription : UIBase
{
    /// <summary>A value as it will be, and by how much it changes.</summary>
    [AuthoredRecord]
    public struct ParameterizedAbility
    {
        public SceneObject RootNode;
        public ChangeSpriteImage IconImage;
        public Label ParameterName, ParameterValue, ParameterDiffValue;

        /// <summary>
        /// Takes the value without the piece and shows the sum: 120 with a gain of 15 reads "135"
        /// and "15". A gain of -5 reads "115" and "-5", the latter in the alert colour; zero takes
        /// the colour of a rise.
        /// </summary>
        public readonly void Show(int sprite, int nameId, int now, int gain, string unit = "")
        {
            RootNode.Active = true;
            IconImage.SetImageSprite(sprite);
            ParameterName.Text = Wording.Of(nameId);
            ParameterValue.Text = UIConst.SetColorCodeString(UIConst.NormalColorStr, $"{now + gain}{unit}");
            ParameterDiffValue.Text = UIConst.SetColorCodeString(gain < 0 ? UIConst.AlertColorStr : UIConst.UpColorStr,
                $"{gain}{unit}");
        }
    }

    [AuthoredRecord]
    public struct SkillAbility
    {
        public SceneObject RootNode;
        public Image SkillImage;
        public ChangeSpriteImage SkillTypeImage;
        public Label SkillName, SkillDescription;

        public readonly void Show(UISkillData skill, int typeSprite, string? description)
        {
            RootNode.Active = true;
            SkillTypeImage.SetImageSprite(typeSprite);
            SkillName.Text = skill.ListName;
            SkillDescription.Text = description ?? "";
            if (skill.skillType is SkillType.SkillTypePassive or SkillType.SkillTypeMagic or SkillType.SkillTypeCast)
                skill.LoadIcon(SkillImage.Expect());
            else
            {
                // The remaining skill types take their icon from the ability collection, by the
                // serial number and icon id of their master record.
                UIPageManager.Instance.LoadIcon(
                    IconCollectionType.ability, skill.SkillMst.SERIAL_NUM, skill.SkillMst.ICON_AB_ID,
                    SkillImage.Expect());
            }
        }
    }

    [AuthoredRecord]
    public struct UnitStoryAbility
    {
        public SceneObject RootNode;
        public Image CharacterImage;
        public Label StoryName;
    }

    [Authored("sprites of the six values, then of the elements")] ParameterizedAbility paramAbility;
    [Authored] ParameterizedAbility skillcostAbility;
    [Authored("sprites for a skill, a special and a passive")] SkillAbility skillAbility;
    [Authored("sprites for a magic and a passive")] SkillAbility magicPassiveAbility;
    [Authored("the levels above the first")] UIStarRow skillStars;
    [Authored] UnitStoryAbility unitstoryAbility;

    /// <param name="baseParameter">The outfit's values without the piece.</param>
    public void Setup(int unitDressId, UIUnitAbilityIcon ability, UIUnitDressEnhanceParameter baseParameter)
    {
        // With every block off first, a shape without a case, or a skill that isn't found, leaves
        // the panel empty instead of showing the last piece.
        paramAbility.RootNode.Active = skillcostAbility.RootNode.Active = unitstoryAbility.RootNode.Active = false;
        skillAbility.RootNode.Active = magicPassiveAbility.RootNode.Active = false;
        // The first number is the gain for a status or cost piece, the element for a resistance,
        // the skill for a skill piece and the quest for a story. The second is a resistance's
        // percentage or a skill's level.
        var first = ability.Param.Number(0);
        var second = ability.Param.Number(1);
        switch (ability.GetShapeType())
        {
            case ShapeType.Status:
                // One index from zero picks sprite, name and value, so those three must keep the
                // order of the piece types.
                var status = PieceTypeToStatusImgNo(ability.PieceType);
                paramAbility.Show(status, SkillMsg.FirstStatus + status, baseParameter.Status[status], first);
                break;
            case ShapeType.Resistance:
                // Sprite and name count from Fire as zero, the sprites following those of the
                // status values. ResistElements is indexed by the element's own number instead,
                // and a missing entry counts as 0.
                var element = ElementTypeToElementImgNo(first);
                paramAbility.Show(UIUnitDressEnhanceParameter.StatusCount + element, SkillMsg.FirstElement + element,
                    baseParameter.ResistElements.ElementAtOrDefault(first), second, "%");
                break;
            case ShapeType.SkillCost:
                // The limit now is the general maximum plus both bonuses: 10 with bonuses of 2 and
                // 1 makes 13, and a piece giving 2 shows 15.
                skillcostAbility.Show(1, SkillMsg.CostLimit, UIUnitSkillCostLimitGroup.GetCostMaxLimit()
                    + baseParameter.MagicCostMaxLimit + baseParameter.SkillCostMaxLimit, first);
                break;
            case ShapeType.Skill when SkillLooks.Find(first, ability.IsPassive) is { } skill:
                DrawMagicPassiveAbility(ability, skill, second);
                break;
            case ShapeType.UnitStory:
                unitstoryAbility.RootNode.Active = true;
                unitstoryAbility.CharacterImage.ShowPortrait(unitDressId, IconCollectionType.unitTab);
                unitstoryAbility.StoryName.ShowText(MasterUtil.GetQuestMst(first).NAMEValue());
                break;
        }
    }

    void DrawMagicPassiveAbility(UIUnitAbilityIcon ability, UISkillData skill, int skillLv)
    {
        // A piece that teaches a skill shows its general description, without level or stars.
        if (ability.PieceType is AbilityPieceTypeMagicLearn or AbilityPieceTypePassiveSkillLearn)
        {
            magicPassiveAbility.Show(skill, skill.isAutoSkill ? 1 : 0, skill.Description);
            return;
        }

        // Automatic skills get no text for the level; they, and levels whose text is empty, fall
        // back to the general description.
        var atLevel = skill.isAutoSkill
            ? null
            : MasterUtil.GetSkillExplainMst(skill.id, skillLv)
                .EXPLAIN_SHORTValue();
        skillAbility.Show(skill, skill.isAutoSkill ? 2 : skill.skillType == SkillType.SkillTypeSpecial ? 1 : 0,
            string.IsNullOrEmpty(atLevel) ? skill.Description : atLevel);
        // The first level has no star: level 3 sets 2, and level 1 hides the row.
        skillStars.Set(skillLv - 1, UIUnitAbilityBoard.MaximumLimitLv - 1);
        skillStars.SetShown(skillLv > 1);
    }
}
