/*
 * Draws a ratio as a filled bar, either plainly or with a second, lagging part behind it. In
 * DelayGauge, lowRatio fills the front bar and hiRatio the lagging part. A loss drops lowRatio at
 * once and lets hiRatio follow; a gain raises hiRatio at once and lets lowRatio follow.
 * UpdateGauge sets the target and the direction, and UpdateMe, called once a battle step, waits
 * out the delay and then closes the gap until both are equal.
 */
namespace Tessary.Battle.UI;

/// <summary>A plain bar.</summary>
public class CommonGaugeUI : CustomComponent
{
    [Authored("a filled image")] public Image gauge;

    public Color color
    {
        get => gauge != null ? gauge.Color : Color.White;
        set
        {
            gauge.IfExists?.Color = value;
        }
    }

    public virtual void UpdateGauge(int now, int max, bool withAnim) => UpdateGauge(HudUtil.Ratio(now, max), withAnim);

    public virtual void UpdateGauge(float ratio, bool withAnim) => gauge.FillAmount = ratio;

    public float GetAmount() => gauge.FillAmount;
}

/// <summary>A bar on which what was lost lingers before it drains, and what was gained shows before it fills.</summary>
public class DelayGauge : CommonGaugeUI
{
    /// <summary>The smallest move of a step.</summary>
    const float MinSpan = 0.002f;

    /// <summary>The least that a loss shows as.</summary>
    const float minRatio = 0.01f;

    [Authored("the lagging part, behind the bar: a filled image or a slice bar")] public Graphic subGauge;
    [Authored("steps until the lagging part moves")] int DelayFrame = 20;
    [Authored("steps after which a new change pulls the lagging part halfway along")] int MaxDelayFrame = 40;
    [Authored("a step closes this part of the gap")] int spanDec = 15, spanInc = 15;
    [Authored] Color incrementColor = new Color32(32, 240, 0), decrementColor = new Color32(110, 0, 15);
    [Authored("the lagging part flashes with each change")] bool flashColor;
    [Authored] Color flashIncrementColor = new Color32(32, 240, 0), flashDecrementColor = new Color32(255, 40, 40);
    [Authored("steps")] int flashFrame = 15;
    [Authored("over both parts")] public Color mulColor = Color.White;

    ChangeSpriteImage? hpChangeImage;
    int gaugeDelay, gaugeElapsed, flashElapsed;

    /// <summary>Where it is heading, what the bar shows and what the lagging part shows.</summary>
    float realRatio, lowRatio, hiRatio;

    bool flashing;

    /// <summary>−1 falling, 0 at rest, 1 rising.</summary>
    int moveVec;

    /// <summary>
    /// Looked up on first use and then kept; while the gauge has none, each use looks again.
    /// </summary>
    ChangeSpriteImage? HpChangeImage =>
        hpChangeImage != null ? hpChangeImage : hpChangeImage = gauge.Get<ChangeSpriteImage>();

    /// <summary>Which of its three colours a bar of life has.</summary>
    public static int HpSpriteOf(float amount) => amount < 0.25f ? 2 : amount < 0.5f ? 1 : 0;

    public void SetImageSprite(int index) => HpChangeImage.IfExists?.SetImageSprite(index);

    public void SetHpGaugeColor(float amount) => SetImageSprite(HpSpriteOf(amount));

    public override void UpdateGauge(float ratio, bool withAnim)
    {
        var old = realRatio;
        realRatio = ratio;
        // Without animation both ratios jump to the target and any delay or flash is dropped,
        // which also hides the lagging part.
        if (!withAnim)
        {
            lowRatio = ratio;
            hiRatio = ratio;
            gaugeDelay = 0;
            moveVec = 0;
            flashing = false;
            ApplyFills();
            ApplyColor();
            return;
        }
        // An unchanged target leaves a running delay and flash alone.
        if (ratio == old) return;

        // Each change restarts the delay, so a quick series of hits would hold the lagging part
        // still for as long as it lasts. Once MaxDelayFrame steps have gone by, a further change
        // moves it halfway instead.
        var settle = moveVec != 0 && gaugeElapsed >= MaxDelayFrame;
        // Counts from the first change of a series, not from the latest, or settle could not come
        // about while hits keep coming.
        if (settle || moveVec == 0) gaugeElapsed = 0;
        if (flashColor)
        {
            flashing = true;
            flashElapsed = 0;
        }
        if (ratio < old)
        {
            lowRatio = ratio;
            // With the lagging part at 1 and a new ratio of 0.6, settling puts it at 0.8;
            // otherwise it stays at 1. The minRatio makes a tiny loss visible: from 0.5 to 0.499
            // it shows up to 0.509.
            hiRatio = settle ? (hiRatio + ratio) / 2 : Math.Max(hiRatio, ratio + minRatio);
            moveVec = -1;
        }
        else
        {
            if (settle) lowRatio = (lowRatio + ratio) / 2;
            hiRatio = ratio;
            moveVec = 1;
        }
        gaugeDelay = DelayFrame;
        ApplyFills();
        ApplyColor();
    }

    /// <summary>Once a battle step.</summary>
    public void UpdateMe()
    {
        if (moveVec == 0) return;
        if (flashing && ++flashElapsed >= flashFrame)
        {
            flashing = false;
            ApplyColor();
        }
        gaugeElapsed++;
        // With a delay of 20, nineteen steps return here and the twentieth makes the first move.
        // The counter then stays at or below 0, so each later step moves too.
        if (--gaugeDelay > 0) return;

        // A gap of 0.3 closes by 0.02 in the first step and by less in each one after, but by no
        // less than MinSpan. Min and Max stop it exactly on the target, which the comparison for
        // equality below relies on.
        if (moveVec > 0) lowRatio = Math.Min(lowRatio + Math.Max((realRatio - lowRatio) / spanInc, MinSpan), realRatio);
        else hiRatio = Math.Max(hiRatio - Math.Max((hiRatio - realRatio) / spanDec, MinSpan), realRatio);
        if (lowRatio == hiRatio) moveVec = 0;
        ApplyFills();
    }

    /// <summary>
    /// A new mulColor shows only after this has run. At rest the lagging part is hidden and keeps
    /// its old colour.
    /// </summary>
    public void ApplyColor()
    {
        color = mulColor;
        if (moveVec == 0) return;
        var (normal, flash) = moveVec > 0
            ? (incrementColor, flashIncrementColor)
            : (decrementColor, flashDecrementColor);
        subGauge.Color = (flashing ? flash : normal) * mulColor;
    }

    void ApplyFills()
    {
        gauge.FillAmount = lowRatio;
        subGauge.SetShown(moveVec != 0);
        // The two kinds of graphic have their fill under different members, so each needs its own
        // case.
        if (subGauge is UISliceBar bar) bar.fillAmount = hiRatio;
        else if (subGauge is Image image) image.FillAmount = hiRatio;
    }
}
