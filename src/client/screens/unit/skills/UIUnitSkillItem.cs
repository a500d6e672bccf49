/*
 * Draws one skill in two places: the cell of a list, and the detail that floats while a cell is
 * held. Both fill their shared parts through ShowSkill. Whether a skill is set lives in its
 * Parameter record and not in the cell, so the look can be rebuilt from the record at any time.
 * SetEquipment writes the record and redraws the cell in one step. Clicks and long presses go out
 * through the callbacks given to Setup, and their receiver decides what changes.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>What the cell of a skill and its floating detail have in common.</summary>
public abstract class UIUnitSkillFace : UIItemRenderer
{
    [Authored] protected Label skillName;
    [Authored] Image skillIconImage;
    [Authored] ChangeSpriteImage skillTypeImage;
    [Authored] SkillIndicator mpIndicator, scIndicator;

    protected void ShowSkill(UIUnitSkillItem.Parameter record)
    {
        skillName.Text = record.SkillMLName;
        scIndicator.Show(record.SkillCost);
        mpIndicator.Show(record.SkillData.SkillMst.INVOKE_COST, !record.IsPassive);
        skillTypeImage.ShowRole(record.SkillData);
        record.SkillData.LoadIcon(skillIconImage.Expect());
    }
}

/// <summary>A skill on the skill page. It shines while it is set.</summary>
public sealed class UIUnitSkillItem : UIUnitSkillFace
{
    /// <summary>A skill of a unit. The page and its list share the record.</summary>
    /// <param name="cost">0 for what the ability board grants.</param>
    public sealed class Parameter(UISkillData skillData, int cost)
    {
        public UISkillData SkillData => skillData;
        public string SkillMLName => skillData.ListName;
        public int SkillCost => cost;
        public bool IsPassive => skillData.isAutoSkill;
        public bool IsEquip { get; private set; }
        /// <summary>It was set when the page opened.</summary>
        public bool isInitEquip { get; private set; }

        /// <summary>
        /// Leaves isInitEquip alone, so the change can still be noticed and undone.
        /// </summary>
        public void SetEquip(bool isEquip) => IsEquip = isEquip;
        public void InitEquip(bool isEquip) => IsEquip = isInitEquip = isEquip;
        public void RestoreEquip() => IsEquip = isInitEquip;
        /// <summary>
        /// Compares with the state at the start and not with the last step: a skill that was set,
        /// unset and set again counts as unchanged.
        /// </summary>
        public bool CheckEquipChanged() => IsEquip != isInitEquip;
    }

    public delegate void ReactionCallback(UIUnitSkillItem item);

    const string SKELETON_ANIMATION_SKILL_SET = "unit_dtl_skill_set";
    static readonly Color EQUIPMENT_SKILLNAME_COLOR = new Color32(129, 212, 236);

    [Authored("second sprite while it is set")] ChangeSpriteImage backGround;
    [Authored("shines while it is set")] SkeletonGraphic skeletonAnimation;
    [Authored("holds the word for that")] UIRect skeletonAnimNode;

    SkeletonGraphic? skeletonAnimation2;
    ReactionCallback? clickCallback, longpressCallback;

    /// <summary>
    /// Holds nothing until Setup has stored a record, so SetEquipment and the callbacks depend on
    /// Setup having run.
    /// </summary>
    public Parameter Param => (Parameter)UserData!;

    public void Setup(Parameter record, ReactionCallback? click, ReactionCallback? longpress)
    {
        UserData = record;
        clickCallback = click;
        longpressCallback = longpress;
        ShowSkill(record);
        SetEquipment(record.IsEquip);
    }

    /// <summary>
    /// Changes the shared record too, so cost sums taken right after this call already count the
    /// new state.
    /// </summary>
    public void SetEquipment(bool isEquip)
    {
        Param.SetEquip(isEquip);
        backGround.SetImageSprite(isEquip ? 1 : 0);
        skillName.Color = isEquip ? EQUIPMENT_SKILLNAME_COLOR : UIConst.NormalColor;
        skeletonAnimation.Owner.Active = isEquip;
        // Goes on only when the copy and the wanted state disagree. Redrawing a cell that is
        // already set leaves its copy running instead of starting the entrance again.
        if (isEquip == (skeletonAnimation2 != null)) return;

        // A fresh copy plays its entrance.
        if (skeletonAnimation2 != null) Destroy(skeletonAnimation2.Owner);
        // Stays null when there are no localize resolvers. The test above looks at the copy
        // itself, so a later call with true tries again.
        skeletonAnimation2 = isEquip && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks
            ? marks.GetGraphicComponent<SkeletonGraphic>(SKELETON_ANIMATION_SKILL_SET, skeletonAnimNode)
            : null;
    }

    protected override bool OnClickProxyButton(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        if (e == EventType.Click) clickCallback?.Invoke(this);
        if (e == EventType.LongPress) longpressCallback?.Invoke(this);
        // Up, Exit and Reset give true although nothing is done for them here; other events give
        // false.
        return e is EventType.Click or EventType.LongPress or EventType.Up or EventType.Exit or EventType.Reset;
    }
}

/// <summary>Tells what a skill does while its cell is held.</summary>
public sealed class UIUnitSkillFloatingDetail : UIUnitSkillFace
{
    [Authored("second sprite for a passive")] ChangeSpriteImage skillNameBgImage;
    [Authored] Label descriptionText;

    public static UIUnitSkillFloatingDetail CreateInstance(SceneObject template) =>
        template.Copy().Get<UIUnitSkillFloatingDetail>()!;

    public void Setup(UIUnitSkillItem skillItem, Transform parent)
    {
        Transform.SetParent(parent);
        // The record is taken from the cell at this moment; the detail doesn't follow later
        // changes.
        var record = skillItem.Param;
        ShowSkill(record);
        skillNameBgImage.SetImageSprite(record.IsPassive ? 1 : 0);
        descriptionText.Text = record.SkillData.Description;
    }
}
