/*
 * Adapts the skill button to the special, whose cost is the unit's ether instead of SP. The
 * inherited UpdateGauge calls UpdateCharge, which renews the ban, moves the gauge and decides
 * isFull; ApplyShowFullSkeleton then turns isFull and fullAuto into the shining effects. The lock
 * goes through btlButton, as ApplyInteractable here doesn't call the base method.
 */
namespace Tessary.Battle.UI;

/// <summary>The special, which is paid with a full ether gauge and shines when that is there.</summary>
public class BattleUiSpecialButton : BattleUiSkillButton
{
    const int AnimScrollLayer = 4, AnimFullLayer = 5, EtherFullSeId = 100370;

    /// <summary>How light the stream over the gauge is in the automatic battle.</summary>
    const float FullAutoEffectColor = 0.3f;

    [Authored] CommonGaugeUI etherGauge;
    [Authored("streams over the filled part")] BattleScrollImage spGaugeEffect;
    [Authored("stands at the end of the filled part")] BattleUIImage spGaugeLevel;
    [Authored] public BattleUIImage full;
    [Authored] SkeletalAnimationController skeletonBack, skeletonFront;
    [Authored] BtlButton btlButton;

    bool isFull;

    protected override bool IsPayable =>
        unit != null && (unit.EtherRatio() >= 1 || BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCostIgnore));

    protected override void ShowSp(bool show)
    {
        etherGauge.SetShown(show);
        spGaugeEffect.SetShown(false);
        spGaugeLevel.SetShown(false);
        // The stream and the level mark stay hidden until UpdateCharge knows the ratio. Clearing
        // isFull lets the ApplyInteractable call in SetEmpty put out the shine.
        if (show) anim.Play("Scroll", AnimScrollLayer);
        else isFull = false;
    }

    /// <summary>Also while anybody's special is under way.</summary>
    public override void SetDisabled(bool isDisabled, bool forced) =>
        base.SetDisabled(isDisabled || (unit != null && unit.manager.Specials.AreBusy), forced);

    protected override void UpdateCharge(BattleSkill shown, bool isFirst)
    {
        // Asked again at each step, since another unit's special can begin or end without a change
        // in this skill. It comes first because isNowFull below reads isDisabled.
        SetDisabled(shown.IsDisabled, false);
        var ratio = unit != null ? unit.EtherRatio() : 0;
        etherGauge.UpdateGauge(ratio, false);
        spGaugeEffect.fillAmount = Math.Min(ratio, 1);
        spGaugeEffect.SetShown(ratio > 0);
        spGaugeLevel.SetShown(ratio is > 0 and < 1);
        // At a ratio of 0.5 and a width of 200 the mark stands at 100. It is hidden at 0 and from
        // 1 on.
        spGaugeLevel.Owner.Rect.AnchoredPosition = new Vector2(ratio * etherGauge.Owner.Rect.Width, 0);

        // A gauge that fills while the special is forbidden sounds once that is over.
        var isNowFull = ratio >= 1 && (isFirst || isFull || !isDisabled);
        // A gauge found full at binding makes no sound, and isFull keeps a full one from sounding
        // again.
        if (isNowFull && !isFull && !isFirst) BattleUtils.PlaySe(EtherFullSeId);
        isFull = isNowFull;
        ApplyShowFullSkeleton();
    }

    public override void ApplyInteractable()
    {
        btlButton.SetSelectable(!GetDisabled());
        ApplyShowFullSkeleton();
    }

    protected override void ApplyGaugeColor()
    {
        etherGauge.color = spGaugeLevel.Color = HudUtil.Grey(fullAuto ? curGaugeColor / 2 : curGaugeColor);
        // In full auto the stream falls to 0.3 and the gauge to 0.5 while nothing is forbidden.
        spGaugeEffect.Color = HudUtil.Grey(fullAuto ? curGaugeColor * FullAutoEffectColor : curGaugeColor);
    }

    void ApplyShowFullSkeleton()
    {
        var show = isFull && !fullAuto;
        // Called at each step, so the animations start only when the shine comes on.
        if (show == full.Owner.Active) return;
        full.Owner.Active = skeletonBack.Owner.Active = skeletonFront.Owner.Active = show;
        if (!show) return;
        anim.Play("Blink", AnimFullLayer);
        skeletonBack.Play("lit_bt_back", loop: true);
        skeletonFront.Play("lit_bt_front", loop: true);
    }
}
