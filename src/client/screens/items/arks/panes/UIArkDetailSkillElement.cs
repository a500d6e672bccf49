/*
 * Draws one row of an ark's skill list in one of three states: locked with its requirements, open
 * with the AP needed, or open with a unit's progress. Setup clears the row, works out the state
 * from the ark's level and purity, and turns on just the parts which that state needs. The setters
 * can also be called singly, to change a number or the gauge without a new Setup. Where a locked
 * skill lacks both level and purity, OnUpdate fades the two texts in turn.
 */
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>One skill of an ark: what it takes to open it, or how fast it is learnt.</summary>
public class UIArkDetailSkillElement : UIBase
{
    [AuthoredRecord]
    public struct RequirementUnlockInfo
    {
        public UIRect RootNode;
        /// <summary>The level and the purity that it needs.</summary>
        public Label RequireText1, RequireText2;
    }

    const string SKELETAL_ANIMATION_NAME = "cmn_skill_master_text";
    const int NeedsLevel = 30200111, NeedsPurity = 30200112, GainsAp = 30200114, NeedsAp = 30200115, HasAp = 30200118;
    const int LockedMark = 0;
    /// <summary>
    /// Purity is held in thousandths: 250 here is a rate of 0.25.
    /// </summary>
    const float FullPurity = 1000;
    const float RequireUnlockInfoWorkFade = 0.5f, RequireUnlockInfoWorkSuspend = 4;

    [Authored("of every other row")] Image BackgroundImage;
    [Authored("locked, attack, healing, support, passive")] ChangeSpriteImage SkillTypeIconImage;
    [Authored] Label SkillNameText, Value1Text, Value2Text;
    [Authored("shown while the rate is raised")] SceneObject Value1UpSkeletal;
    [Authored] UIRect ProgressNode, rtGaugeBar, rtGaugeBase, skeletalAnimNode;
    [Authored] UIGaugeAnimation gaugeAnimation;
    [Authored] RequirementUnlockInfo reqUnlockInfo;

    SkeletonGraphic? skeletalAnimeMastery;
    /// <summary>
    /// True only while both requirements are lacking; otherwise OnUpdate leaves the texts alone.
    /// </summary>
    bool enableRequireUnlockFieldAnime;
    float elapsed;

    /// <summary>
    /// Stays -1 until the first Setup.
    /// </summary>
    public int Index { get; private set; } = -1;

    public bool IsUnlocked { get; private set; }

    public UIGaugeAnimation GetGaugeAnimation() => gaugeAnimation;

    public void Setup(int index, ArkUtil.LearnSkillInfo skillInfo, UIArkData arkData, int gainAPrate,
        UIUnitData? unitData, bool isUp)
    {
        var lacksLevel = arkData.lv < skillInfo.ArkLevel;
        var lacksPurity = arkData.purity < skillInfo.ArkPurity;
        Index = index;
        IsUnlocked = !lacksLevel && !lacksPurity;
        // Turns the whole row off first, so that one reused for another skill keeps nothing of its
        // former state. This hides the icon and the name too, hence the next line.
        SetActiveDetail(false, index);
        SkillTypeIconImage.Owner.Active = SkillNameText.Owner.Active = true;
        SkillTypeIconImage.SetImageSprite(IsUnlocked ? MarkOf(skillInfo) : LockedMark);
        SkillNameText.Text = skillInfo.SkillName ?? "";
        SkillNameText.Color = IsUnlocked ? UIConst.NormalColor : UIConst.GrayedColor;
        SetGauge(0, false);
        // Passes 0 for a requirement already met. An ark at level 10 and purity 200, for a skill
        // that needs 20 and 500, passes 20 and 0.5; at level 25 it passes 0 and 0.5.
        SetRequimentUnlockInfo(lacksLevel ? skillInfo.ArkLevel : 0, lacksPurity ? skillInfo.ArkPurity / FullPurity : 0,
            !IsUnlocked);
        if (!IsUnlocked) return;

        SetGainAPText(gainAPrate, true, isUp);
        if (unitData is null)
        {
            // Without a unit there is no progress to show, only the AP that mastery takes.
            SetRequimentApForMastery(skillInfo.NeedAP, true);
            return;
        }
        // A unit that hasn't started on the skill has no entry, and the default one stands for 0
        // AP and not mastered.
        var place = unitData.FindLearningSkillIndex((SkillType)skillInfo.SkillType, skillInfo.SkillID);
        var learning = place >= 0 ? unitData.learningSkills[place] : default;
        ProgressNode.Owner.Active = true;
        SetLearningSkillAp(learning.curAP, skillInfo.NeedAP, learning.mastered, true);
        // A skill that needs no AP would divide by zero, so its rate is 0. With 30 of 120 AP the
        // rate is 0.25; a mastered skill has no gauge.
        SetGauge(skillInfo.NeedAP < 1 ? 0 : (float)learning.curAP / skillInfo.NeedAP, !learning.mastered);
    }

    public void SetActiveDetail(bool isActive, int index)
    {
        // Odd rows have the background and even ones don't, whether or not the row has a skill.
        BackgroundImage.Owner.Active = index % 2 == 1;
        SkillTypeIconImage.Owner.Active = SkillNameText.Owner.Active = Value1Text.Owner.Active = isActive;
        Value2Text.Owner.Active = Value1UpSkeletal.Active = ProgressNode.Owner.Active = isActive;
        reqUnlockInfo.RootNode.Owner.Active = isActive;
        // Off even for an active row; only SetLearningSkillAp turns the mastery mark on.
        skeletalAnimNode.Owner.Active = false;
    }

    public void SetGauge(float rate, bool enable)
    {
        // The bar is a share of the base's width, and the clamp keeps it within the base when the
        // AP goes past what is needed.
        rtGaugeBar.SetSize(0, rtGaugeBase.Width * Math.Clamp(rate, 0, 1));
        rtGaugeBar.Owner.Active = rtGaugeBase.Owner.Active = enable;
    }

    public void SetGainAPText(int gainApRate, bool enable, bool isUp)
    {
        Value1Text.Text = Wording.Of(GainsAp, "", gainApRate);
        Value1Text.Owner.Active = enable;
        // Colours the whole text, while the overload with a gained value colours that value alone
        // and leaves the label's colour and the raised mark as they are.
        Value1Text.Color = isUp ? UIConst.UpColor : UIConst.NormalColor;
        Value1UpSkeletal.Active = isUp;
    }

    public void SetGainAPText(int gainApValue, int gainApRate, bool enable, bool isBoost)
    {
        var gained = isBoost ? UIConst.SetColorCodeString(UIConst.UpColorStr, gainApValue) : $"{gainApValue}";
        Value1Text.Text = Wording.Of(GainsAp, gained, gainApRate);
        Value1Text.Owner.Active = enable;
    }

    public void SetLearningSkillAp(int currentApValue, int requireApValue, bool isMastery, bool enable)
    {
        skeletalAnimNode.Owner.Active = isMastery;
        // The animation is made once, at the first mastery, under the node switched above, which
        // then shows or hides it. If the resolvers aren't there yet, the next call tries again.
        if (isMastery && skeletalAnimeMastery == null && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks)
            skeletalAnimeMastery = marks.GetGraphicComponent<SkeletonGraphic>(SKELETAL_ANIMATION_NAME,
                skeletalAnimNode);
        Value2Text.Text = Wording.Of(HasAp, currentApValue, requireApValue);
        // The mastery mark takes the place of the count, so a mastered skill hides it even with
        // enable set.
        Value2Text.Owner.Active = enable && !isMastery;
    }

    public void SetRequimentApForMastery(int requireApValue, bool enable)
    {
        Value2Text.Text = Wording.Of(NeedsAp, requireApValue);
        Value2Text.Owner.Active = enable;
    }

    /// <summary>What is 0 isn't needed. Where both are, they take turns.</summary>
    public void SetRequimentUnlockInfo(int reqArkLevel, float reqArkPurity, bool enable)
    {
        var level = reqUnlockInfo.RequireText1;
        var purity = reqUnlockInfo.RequireText2;
        level.Text = Wording.Of(NeedsLevel, reqArkLevel);
        level.Owner.Active = reqArkLevel > 0;
        purity.Text = Wording.Of(NeedsPurity,
            ArkUtil.GetArkPurityIndicatorString(Math.Clamp(reqArkPurity, 0, 1), false));
        purity.Owner.Active = reqArkPurity > 0;
        reqUnlockInfo.RootNode.Owner.Active = enable;
        // Taking turns makes sense only with two texts; a single one stays fully visible.
        enableRequireUnlockFieldAnime = reqArkLevel > 0 && reqArkPurity > 0;
        elapsed = 0;
        // Resets both alphas, because an earlier skill may have left them halfway through a fade.
        ShowRequirements(1, enableRequireUnlockFieldAnime ? 0 : 1);
    }

    public void SetValue1Text(string text) => Value1Text.Text = text;

    public void SetValue2Text(string text) => Value2Text.Text = text;

    protected override void OnUpdate()
    {
        if (!enableRequireUnlockFieldAnime) return;
        const float turn = RequireUnlockInfoWorkSuspend + 2 * RequireUnlockInfoWorkFade;
        elapsed += Time.Delta;
        // A turn fades in, holds and fades out; the first one begins faded in.
        var time = (elapsed + RequireUnlockInfoWorkFade) % (2 * turn);
        // A turn lasts 5 seconds and the pair 10. At elapsed 0, time is 0.5 and the level is at
        // full alpha; at 4.25, time is 4.75 and the level is at 0.5; at 4.75, time is 5.25 and the
        // purity is at 0.5.
        var alpha = Math.Min(Math.Min(time % turn, turn - time % turn) / RequireUnlockInfoWorkFade, 1);
        ShowRequirements(time < turn ? alpha : 0, time < turn ? 0 : alpha);
    }

    /// <summary>
    /// Changes only the alpha, so the texts keep the colours that they were given.
    /// </summary>
    void ShowRequirements(float level, float purity)
    {
        reqUnlockInfo.RequireText1.Color = reqUnlockInfo.RequireText1.Color.WithAlpha(level);
        reqUnlockInfo.RequireText2.Color = reqUnlockInfo.RequireText2.Color.WithAlpha(purity);
    }

    static int MarkOf(ArkUtil.LearnSkillInfo skill) =>
        UnitUtil.GetSkillRoleIconId(skill.SkillType == (int)SkillType.SkillTypePassive, (SkillRole)skill.SkillRole);
}
