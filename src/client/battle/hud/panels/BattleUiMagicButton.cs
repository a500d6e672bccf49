/*
 * Runs the battle button that serves both magic and summoning, and, in a second class, a summon
 * gauge with a button of its own. SetupSummon records whether there is a beast, SetUnitData
 * whether the unit has magic, and UpdateSummonGauge takes in the points; the flags they leave
 * decide colors, touches and pictures. A full gauge starts a cycle of fades that UpdateMe steps
 * along, and a gauge that drops again ends it with one last fade-out. SetupSummon has to come
 * before ShowMpGauge and UpdateSummonGauge, because both read whether there is a beast.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// Opens the magic menu. It fills with the party's summon points, and then shows beast and book in turn; in the arena
/// it fills with the next MP instead.
/// </summary>
public class BattleUiMagicButton : CustomComponent
{
    /// <summary>What the beast's picture does; each takes the same number of steps.</summary>
    enum ToggleState { Idle, FadeIn, Shown, FadeOut, Hidden, LastFadeOut }

    const int AnimScrollLayer = 1, AnimBlinkLayer = 2, ToggleSteps = 30, SummonFullSeId = 100380;
    const float GreyLevel = 0.5f, LevelMargin = 0.02f;
    const int NothingToCastMsg = 39150006;

    [Authored] CommonGaugeUI summonGauge;
    [Authored] Image mgc_image;
    [Authored("the beast")] public Image smn_image;
    [Authored("over the filled part")] AlphaMaskImage smn_eff;
    [Authored("at the top of the filled part")] BattleUIImage smn_level;
    [Authored("while it is full")] BattleUIImage smn_glow;
    [Authored("the next MP of the arena")] BattleImage mgc_gauge;
    [Authored] Animator anim;
    [Authored] Button btn;
    [Authored("lies over it while there is nothing to cast or to call", Optional = true)] UIProxyButton? nothing;

    BattleUnit? unit;
    Color curColor = Color.White;
    ToggleState summonToggleState;
    int summonToggleElapsed;
    float smnImageAlpha;
    bool availableSummon, availableMagic, disabledMagic, disabledSummon, summonGaugeFull, showMpGauge;

    /// <summary>
    /// ApplyInteractable reads this, so a new value has no effect until that runs again.
    /// </summary>
    public bool IsDisabled { get; set; }

    public bool selectable { get => btn.Interactable; set => btn.Interactable = value; }

    bool CanSummon => availableSummon && !disabledSummon;

    public void SetupSummon(int beastID)
    {
        availableSummon = beastID != 0;
        disabledSummon = false;
        smnImageAlpha = 0;
        ApplyInteractable();
    }

    public void SetUnitData(BattleUnit? owner)
    {
        unit = owner;
        curColor = Color.White;
        // Hidden magics don't count, so a unit whose magics are all hidden is treated as having
        // none.
        availableMagic = owner != null
            && (CheckAvailableMagic(owner.Status.MagicList) || CheckAvailableMagic(owner.Status.PrecastList));
        ApplyMp();
        if (owner != null) SetDisabled(!owner.CanUseMagic());
        else selectable = false;
    }

    static bool CheckAvailableMagic(List<BattleSkill> magics) => magics.Exists(static magic => !magic.Hidden);

    public void SetDisabled(bool isDisabled)
    {
        if (unit == null) return;
        disabledMagic = isDisabled;
        // Grey if the unit has no magic, or if its magic is disabled and no beast can be called
        // either. ApplyColor still keeps a full, usable summon gauge white.
        curColor = (isDisabled && !CanSummon) || !availableMagic ? HudUtil.Grey(GreyLevel) : Color.White;
        ApplyColor();
        ApplyInteractable();
        // Restarts the cycle at its fade-in, so while the gauge is full the beast comes first
        // again after a change of unit.
        if (summonGaugeFull) SetSummonFull();
    }

    public void ApplyInteractable()
    {
        selectable = !IsDisabled && (availableSummon || availableMagic);
        mgc_image.SetShown(availableMagic || availableSummon);
        nothing.SetShown(unit != null && !availableMagic && !availableSummon);
    }

    protected override void OnCreated() => nothing.IfExists?.SetClickCallback(TellWhy);

    void TellWhy() => unit.IfExists?.Hud.DispSkillName(Wording.Of(NothingToCastMsg));

    void ApplyColor()
    {
        mgc_image.Color = curColor;
        summonGauge.color = smn_level.Color = smn_eff.Color = CanSummon && summonGaugeFull ? Color.White : curColor;
        ApplySmnImageAlpha(smnImageAlpha);
    }

    void ApplySmnImageAlpha(float alpha)
    {
        smnImageAlpha = Math.Clamp(alpha, 0, 1);
        smn_image.Color = (CanSummon && summonGaugeFull ? Color.White : curColor).WithAlpha(smnImageAlpha);
        smn_image.SetShown(smnImageAlpha > 0);
    }

    public void ShowMpGauge(bool show)
    {
        showMpGauge = show;
        mgc_gauge.SetShown(show);
        summonGauge.SetShown(availableSummon && !show);
    }

    void ApplyMp()
    {
        if (unit == null || !showMpGauge) return;
        // At full MP the gauge is full whatever the timer holds; below that it follows the timer's
        // share of the recovery time.
        mgc_gauge.FillAmount = unit.Status.IsMax(StatusType.Mp)
            ? 1
            : HudUtil.Ratio(unit.Status.MpRecoverTimer, BattleConstants.ArenaMpRecoverFrame);
    }

    /// <summary>Once a battle step.</summary>
    public void UpdateMe()
    {
        UpdateSummonToggleState();
        ApplyMp();
    }

    public void UpdateSummonGauge(bool enabled, int now, int max, bool isFirst)
    {
        if (!availableSummon) return;
        var ratio = HudUtil.Ratio(now, max);
        // Has to be asked before summonGaugeFull is overwritten: only the change from not full to
        // full sounds, and a first fill stays silent.
        if (ratio >= 1 && !summonGaugeFull && !isFirst) BattleUtils.PlaySe(SummonFullSeId);
        disabledSummon = !enabled;
        summonGaugeFull = ratio >= 1;
        summonGauge.UpdateGauge(ratio, false);
        ApplyLevel(ratio);
        // Tested before Active is set below, so the clip starts when the filled part appears and
        // doesn't restart with every gain.
        if (ratio > 0 && !smn_eff.Owner.Active) anim.Play("Scroll", AnimScrollLayer);
        smn_eff.fillAmount = Math.Min(ratio, 1);
        smn_eff.Owner.Active = ratio > 0;
        ApplyColor();

        // A cycle under way is left alone; only an idle picture, or one on its last fade-out,
        // starts over.
        if (summonGaugeFull && summonToggleState is ToggleState.Idle or ToggleState.LastFadeOut) SetSummonFull();
        if (summonGaugeFull || summonToggleState is ToggleState.Idle or ToggleState.LastFadeOut) return;
        // The fade's opacity is 1 - elapsed / 30, so the count is worked back from the present
        // opacity: 0.5 gives 15 and leaves 15 steps, while 0 gives 30 and ends with the next step.
        summonToggleState = ToggleState.LastFadeOut;
        // It fades on from where it is.
        summonToggleElapsed = (int)((1 - smnImageAlpha) * ToggleSteps);
    }

    /// <summary>The line is about as wide as the round gauge is at its height.</summary>
    void ApplyLevel(float ratio)
    {
        smn_level.SetShown(ratio is > 0 and < 1);
        // This is 0 at half height and 1 at both ends. At a ratio of 1/6 the sine is 0.5, so
        // narrowing is 0.5 and the line keeps 1 - 0.25 = 0.75 of its width.
        var narrowing = 1 - MathF.Sin(MathF.PI * ratio);
        smn_level.Transform.LocalScale = new Vector3(1 - narrowing * narrowing, 1, 1);
        // The line stays 2 percent of the height away from both ends: a ratio of 0.01 puts it at
        // 0.02.
        smn_level.Owner.Rect.SetY(summonGauge.Owner.Rect.Height * Math.Clamp(ratio, LevelMargin, 1 - LevelMargin));
    }

    void SetSummonFull()
    {
        summonToggleState = ToggleState.FadeIn;
        summonToggleElapsed = 0;
        smn_glow.SetShown(true);
        if (availableMagic) anim.Play("Blink", AnimBlinkLayer);
    }

    void UpdateSummonToggleState()
    {
        if (summonToggleState == ToggleState.Idle) return;
        var share = (float)++summonToggleElapsed / ToggleSteps;
        if (summonToggleState == ToggleState.FadeIn) ApplySmnImageAlpha(share);
        else if (summonToggleState is ToggleState.FadeOut or ToggleState.LastFadeOut) ApplySmnImageAlpha(1 - share);
        // While magic is disabled the beast stays in view. The count runs on past 30 meanwhile, so
        // the first step after magic returns goes on to the fade-out.
        if (share < 1 || (summonToggleState == ToggleState.Shown && disabledMagic)) return;

        summonToggleElapsed = 0;
        // The default arm relies on the order of the enum's members: FadeIn, Shown, FadeOut,
        // Hidden. From Hidden it goes round again.
        summonToggleState = summonToggleState switch
        {
            ToggleState.Hidden => ToggleState.FadeIn,
            ToggleState.LastFadeOut => ToggleState.Idle,
            _ => summonToggleState + 1,
        };
        // Reached with Idle only after the last fade-out, so glow and blink last through the whole
        // cycle.
        if (summonToggleState != ToggleState.Idle) return;
        smn_glow.SetShown(false);
        anim.Play("Normal", AnimBlinkLayer);
    }
}

/// <summary>A summon gauge that stands alone, locked while the party has no beast.</summary>
public class BattleUiSummonGauge : CommonGaugeUI
{
    [Authored] Button button;
    [Authored("while it fills, when it is full")] ChangeSpriteImage barImage;
    [Authored("the lock")] SceneObject mask;

    bool available;

    public void Setup(int beastID)
    {
        button.Interactable = available = beastID != 0;
        mask.Active = !available;
    }

    public override void UpdateGauge(int now, int max, bool withAnim)
    {
        if (!available) return;
        // The base takes the new values first, because GetAmount is read back for the choice of
        // sprite.
        base.UpdateGauge(now, max, withAnim);
        barImage.SetImageSprite(GetAmount() >= 1 ? 1 : 0);
    }
}
