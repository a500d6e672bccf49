/*
 * Draws the cost of the set skills as a number and a gauge against the unit's limit. Setup fills
 * in what belongs to the unit and its plus button; Reset redraws what depends on the tab and the
 * cost, and can be called again by itself when either changes.
 */
namespace Tessary.UI.Unit;

/// <summary>What the set skills cost, against what the unit can carry.</summary>
public sealed class UIUnitSkillCost : UIBase
{
    public delegate void ClickExpandCallback();

    const int IMAGE_OFFSET_OVER = 2;
    const string SKILLCOST_VALUE_FORMAT = "<size=+8>{0}</size>/{1}", WithinColor = "80FFFF";

    [Authored("by tab")] ChangeSpriteImage skillCostIconImage;
    [Authored("by tab, then for an overrun")] ChangeSpriteImage skillCostGaugeImage;
    [Authored] Label skillCostTitleText, skillCostValueText, CharacterNameText;
    [Authored] UIRect skillCostGaugeTransform, skillCostGaugeBgTransform;
    [Authored] Image skillCostOverImage, CharacterImage;
    [Authored] UIPlusButton SCLimitUpButton;

    public void Setup(UIUnitData unitData, bool isEnableEditSkillCost, ClickExpandCallback clickExpandCallback)
    {
        // The button is told whether any item for a raise is held, but is shown only where the
        // cost may be edited.
        SCLimitUpButton.Setup(UIUnitSkillCostLimitPage.HasCostLimitUpItem(unitData), clickExpandCallback.Invoke, true);
        SCLimitUpButton.SetShown(isEnableEditSkillCost);
        skillCostTitleText.Text = Wording.Of(SkillMsg.SkillCost);
        CharacterNameText.Text = UnitLooks.FullName(unitData.nowDressID);
        CharacterImage.ShowPortrait(unitData.nowDressID, IconCollectionType.unitTab);
    }

    public void Reset(SkillSetType skillSetType, int skillCostValue, int skillCostLimit)
    {
        var tab = UIUnitSkillTabs.SkillSetTypeToTabIndex(skillSetType);
        // A cost equal to the limit is still within it: 20 of 20 is fine, 21 of 20 is over.
        var isOver = skillCostValue > skillCostLimit;
        var value = UIConst.SetColorCodeString(isOver ? UIConst.AlertColorStr : WithinColor, skillCostValue);
        skillCostValueText.Text = string.Format(SKILLCOST_VALUE_FORMAT, value, skillCostLimit);
        skillCostIconImage.SetImageSprite(tab);
        skillCostGaugeImage.SetImageSprite(isOver ? IMAGE_OFFSET_OVER : tab);
        // A cost of 15 against 20 fills 0.75 of the gauge, and 25 against 20 stops at 1. A limit
        // below 1 leaves it empty and avoids dividing by zero.
        var share = skillCostLimit < 1 ? 0 : Math.Min((float)skillCostValue / skillCostLimit, 1);
        skillCostGaugeTransform.SizeDelta = skillCostGaugeBgTransform.SizeDelta * new Vector2(share, 1);
        skillCostOverImage.SetShown(isOver);
    }
}
