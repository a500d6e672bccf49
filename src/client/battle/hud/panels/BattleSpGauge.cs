/*
 * Draws what its caller reports: Setup stores the limits first, then UpdateGauge and UpdateStack
 * take the new values, and UpdateStackGlow moves the glow on by a step. The glow runs through
 * phases: Fade ends in None, while Hold passes into Pulse, which lasts until the count is set
 * again. The grey from ApplyColor is kept and multiplied into the glow, so changes of either end
 * in ApplySpStackGlowColor.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// A skill's charge, and the count of its stored uses. That glows when one is gained, and pulses when all are.
/// </summary>
public class BattleSpGauge : Component
{
    enum GlowPhase { None, Fade, Hold, Pulse }

    /// <summary>In battle steps.</summary>
    const int FadeSteps = 40, HoldSteps = 30, PulseSteps = 80;

    /// <summary>The share of the fade for which the glow stays whole.</summary>
    const float FadeStart = 0.2f;

    static readonly Color stackGlowColor1 = new(0.6f, 0.1f, 0), stackGlowColor2 = new(1, 0, 0);
    static readonly Color stackGlowColor3 = new(1, 0.8f, 0.2f);

    [Authored] CommonGaugeUI spGauge;
    [Authored(Optional = true)] BattleUIImage? spCap;
    [Authored("while it charges, when all uses are stored")] ChangeSpriteImage spGaugeSprite;
    [Authored("a sprite for each count, from 1")] public ChangeSpriteImageBattleUI spStackGlow, spStack;

    Color stackGlowColor = stackGlowColor3;
    GlowPhase stackGlowPhase;
    int stackGlowElapsed, MaxStack, MaxValue, curStack;
    float curGaugeColor = 1;

    public void Setup(TimerPoint sp)
    {
        MaxValue = sp.Max;
        MaxStack = sp.MaxStack;
        // Nothing is drawn yet. The next UpdateStack needs isFirst, or a count of 0 would pass for
        // unchanged.
        curStack = 0;
    }

    public void UpdateGauge(int now, int max) => spGauge.UpdateGauge(now, max, false);

    public void ApplyColor(Color color, float gaugeColor)
    {
        spStack.SetImageColor(color);
        spGauge.color = HudUtil.Grey(gaugeColor);
        curGaugeColor = gaugeColor;
        spCap.IfExists?.Color = spGauge.color;
        ApplySpStackGlowColor();
    }

    /// <returns>A use was gained under the eyes of the player.</returns>
    public bool UpdateStack(int nowValue, int nowStack, bool isFirst)
    {
        // A full gauge counts as one more use. With a MaxStack of 2, two stored uses and a full
        // gauge give 3, and only such a count above MaxStack is the maximum in SetStack.
        var count = nowValue >= MaxValue ? nowStack + 1 : nowStack;
        // SetStack stands before the last test so that a first call draws too, though it returns
        // false.
        return (isFirst || count != curStack) && SetStack(count, !isFirst) && !isFirst;
    }

    bool SetStack(int stack, bool withAnim)
    {
        // Compared before curStack is overwritten: going from 1 to 2 is a gain, from 2 to 1 is not
        // and puts the glow out.
        var added = stack > 0 && stack >= curStack;
        var isMax = stack > MaxStack;
        curStack = stack;
        spStack.SetShown(stack > 0);
        // The first sprite stands for a count of 1, so 3 takes index 2. Counts beyond the last
        // sprite keep showing that one.
        spStack.SetImageSprite(Math.Min(stack, spStack.NumImages) - 1);
        spStackGlow.SetImageSprite(Math.Min(stack, spStackGlow.NumImages) - 1);
        spGaugeSprite.SetImageSprite(isMax ? 1 : 0);
        SetStackGlowAnim(added, isMax, withAnim);
        return added;
    }

    void SetStackGlowAnim(bool added, bool isMax, bool withAnim)
    {
        spStackGlow.SetShown(added);
        // At the maximum the glow holds and pulses even on a first draw; the fade needs a gain
        // with animation.
        stackGlowPhase = !added ? GlowPhase.None : isMax ? GlowPhase.Hold : withAnim ? GlowPhase.Fade : GlowPhase.None;
        stackGlowElapsed = 0;
        stackGlowColor = stackGlowColor3;
        ApplySpStackGlowColor();
    }

    /// <summary>Once a battle step.</summary>
    public void UpdateStackGlow()
    {
        if (stackGlowPhase == GlowPhase.None) return;
        stackGlowElapsed++;
        switch (stackGlowPhase)
        {
            case GlowPhase.Fade:
                // At step 8 of 40, left is 0.8 and the alpha still 1; at step 24, left is 0.4 and
                // the alpha 0.5; at step 40 the glow is hidden and its phase ends.
                var left = 1 - (float)stackGlowElapsed / FadeSteps;
                stackGlowColor = stackGlowColor3.WithAlpha(Math.Min(left / (1 - FadeStart), 1));
                if (left <= 0) SetStackGlowAnim(false, false, false);
                break;
            // Until the hold is over no case matches, and the colour stays as it was.
            case GlowPhase.Hold when stackGlowElapsed >= HoldSteps:
                stackGlowPhase = GlowPhase.Pulse;
                stackGlowElapsed = 0;
                break;
            case GlowPhase.Pulse:
                stackGlowColor = Color.Lerp(stackGlowColor2, stackGlowColor1,
                    HudUtil.Pulse(stackGlowElapsed, PulseSteps));
                break;
        }
        ApplySpStackGlowColor();
    }

    void ApplySpStackGlowColor() => spStackGlow.SetImageColor(stackGlowColor * HudUtil.Grey(curGaugeColor));
}
