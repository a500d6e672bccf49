namespace Tessary.Battle.UI;

/// <summary>
/// The boss at the top of the screen. Below its life runs its vitality; when that is gone, the same bar burns down
/// with the time of the break.
/// </summary>
public class BattleUiBoss : CustomComponent
{
    /// <summary>Steps until lost vitality begins to drain, and of one blink of the countdown.</summary>
    const int DelayFrame = 40, GaugeBlinkDuration = 40;

    /// <summary>
    /// A step closes this part of a gap, the last of a loss more slowly, but never less than the least.
    /// </summary>
    const float FastSpan = 30, SlowSpan = 60, MinSpan = 0.002f;

    /// <summary>The part of the bar below which a loss drains more slowly.</summary>
    const float SlowGap = 1 / 7f;

    const float EmblemPeriod = 0.8f, EmblemDark = 0.5f, EmblemBright = 1.5f;

    static readonly Color DefaultBreakGaugeColor = new Color32(200, 0, 0);

    [Authored] public Label nameLabel, hpLabel;
    [Authored] UIRect typeIconGroup;
    [Authored("by character type")] ChangeSpriteImage typeIcon;
    [Authored] DelayGauge hpGauge;
    [Authored("the vitality")] public Image breakGauge;
    [Authored("trails behind that, and blinks during the break")] public UISliceBar breakGauge2;
    [Authored] public BattleBurningGauge breakGaugeBurn;
    [Authored("pulses during the break")] BattleImage breakImg;
    [Authored] public BuffIconContainer iconGroup;

    BattleUnit? unit;
    int breakGaugeDelay, gaugeBrinkTime, shownHp;
    float breakGaugeAmount, breakDuration, emblemElapsed;
    bool breakPaused, breakTimeStopped, unknownHp;

    public bool inBreak { get; private set; }

    public void Show(bool show) => Owner.Active = show;

    public void SetEnemyData(BattleUnit? boss)
    {
        iconGroup.Clear();
        unit = boss;
        ClearBreak();
        if (boss == null)
        {
            Show(false);
            return;
        }
        nameLabel.SetFitted(boss.UnitName);
        (unknownHp, shownHp) = (boss is EnemyUnit { IsHiddenHpValue: true }, -1);
        if (unknownHp) hpLabel.Text = Wording.Of(UiMsg.MSG_BTL_BOSS_HP_UNK);
        UpdateHp(boss, false);
        UpdateBreakGauge(boss.Status.IsAlive ? VitRatio(boss) : 0, false);
        ShowTypeIcon(boss);
        iconGroup.Setup();
        if (boss.Hud is UnitHud hud) hud.MoveIconsTo(iconGroup);
    }

    public void Clear() => SetEnemyData(null);

    /// <summary>Once a battle step.</summary>
    public void UpdateMe(bool timePaused)
    {
        if (unit != null) UpdateHp(unit, true);
        hpGauge.UpdateMe();
        if (inBreak)
        {
            if (!timePaused) UpdateBreak(false);
            return;
        }
        if (unit != null) UpdateBreakGauge(VitRatio(unit), true);
        UpdateGauge();
    }

    static float VitRatio(BattleUnit boss) =>
        HudUtil.Ratio(boss.Status.GetVit(), boss.GetMaxStatus(StatusType.Vit, true));

    void ShowTypeIcon(BattleUnit boss)
    {
        typeIconGroup.SetShown(true);
        typeIcon.ShowType(boss.Status.BaseCharType);
    }

    void UpdateHp(BattleUnit boss, bool withAnim)
    {
        var hp = boss.Status.GetHp();
        if (!unknownHp && hp != shownHp)
        {
            shownHp = hp;
            hpLabel.Text = hp.ToString(CultureInfo.InvariantCulture);
        }
        hpGauge.UpdateGauge(boss.HpRatio(), withAnim);
    }

    void UpdateBreakGauge(float target, bool withAnim)
    {
        if (!withAnim) (breakGauge.FillAmount, breakGauge2.fillAmount, breakGaugeDelay) = (target, target, 0);
        else if (target < breakGaugeAmount) (breakGauge.FillAmount, breakGaugeDelay) = (target, DelayFrame);
        breakGaugeAmount = target;
    }

    /// <summary>Gains grow into both fills; the trailing one follows a loss after its delay.</summary>
    void UpdateGauge()
    {
        if (breakGauge.FillAmount < breakGaugeAmount)
            breakGauge.FillAmount = Rise(breakGauge.FillAmount, breakGaugeAmount);
        var gap = breakGauge2.fillAmount - breakGauge.FillAmount;
        if (gap < 0) breakGauge2.fillAmount = Rise(breakGauge2.fillAmount, breakGauge.FillAmount);
        if (gap <= 0 || (breakGaugeDelay > 0 && --breakGaugeDelay > 0)) return;
        var span = float.Lerp(SlowSpan, FastSpan, MathF.Pow(Math.Min(gap / SlowGap, 1), 2));
        breakGauge2.fillAmount = Math.Max(breakGauge2.fillAmount - Math.Max(gap / span, MinSpan),
            breakGauge.FillAmount);

        static float Rise(float from, float to) => Math.Min(from + Math.Max((to - from) / FastSpan, MinSpan), to);
    }

    /// <summary>The bar burns, but holds while the break is being shown.</summary>
    public void EnterBreak() => SetupBreak(false);

    /// <param name="duration">In steps.</param>
    public void StartBreak(int duration)
    {
        breakDuration = duration;
        SetupBreak(true);
    }

    public void PauseBreak(bool pause) => breakPaused = pause;

    public void TimeStopBreak(bool pause) => breakTimeStopped = pause;

    /// <summary>The vitality then grows back from nothing.</summary>
    public void EndBreak()
    {
        ClearBreak();
        UpdateBreakGauge(0, false);
    }

    public void ClearBreak()
    {
        ActivateBreakGauge(false);
        (breakPaused, breakGauge2.Color) = (false, DefaultBreakGaugeColor);
    }

    void SetupBreak(bool start)
    {
        (breakPaused, gaugeBrinkTime, emblemElapsed) = (!start, 0, 0);
        breakGauge.FillAmount = breakGaugeBurn.fillAmount = breakGauge2.fillAmount = 1;
        ApplyBreakGaugeColor(0);
        ActivateBreakGauge(true);
    }

    void ActivateBreakGauge(bool active)
    {
        (inBreak, breakImg.intensity) = (active, active ? EmblemBright : 1);
        breakGauge.SetShown(!active);
        breakGaugeBurn.SetShown(active);
        breakGaugeBurn.PlayAnime(active);
    }

    void UpdateBreak(bool forceUpdate)
    {
        if (unit == null || (breakPaused && !forceUpdate)) return;
        var remain = unit.Status.BreakRemain;
        if (remain <= 0 && (forceUpdate || !breakTimeStopped))
        {
            ClearBreak();
            UpdateBreakGauge(1, false);
            return;
        }
        breakGaugeBurn.fillAmount = breakGaugeAmount = HudUtil.Ratio(remain, breakDuration);

        // Up to twice as fast over the second half.
        var late = Math.Clamp(1 - 2 * breakGaugeAmount, 0, 1);
        var blink = (1 + late * late) * ++gaugeBrinkTime / GaugeBlinkDuration % 1;
        ApplyBreakGaugeColor(1 - Math.Abs(1 - 2 * blink));
    }

    void ApplyBreakGaugeColor(float heat) => breakGauge2.Color = Color.Lerp(Color.Black, Color.Red, heat);

    void UpdateBlinkBreak() => breakImg.intensity =
        float.Lerp(EmblemDark, EmblemBright, HudUtil.Pulse(emblemElapsed += Time.Delta, EmblemPeriod));

    protected override void OnUpdate()
    {
        if (inBreak) UpdateBlinkBreak();
    }
}
