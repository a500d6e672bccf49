/*
 * Shows a row of stars, the first few lit, and can let one of them blink. Set fills the row and
 * ends a blink, Blink starts one, and LightNext turns the blinking star into a lit one. They share
 * blinkTarget, which is negative when no star blinks; Enabled follows it, so OnUpdate is switched
 * off in between.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>Steps of a limit break or an awakening: a place for each, those taken lit.</summary>
public sealed class UIStarRow : Component
{
    public const int Unlit = 0, Lit = 1, LitRed = 2;

    const float BlinkTimespan = 4;

    [Authored("their sprites: unlit, lit, lit red")] ChangeSpriteImage[] stars = [];
    [Authored("lies over the next star while it blinks", Optional = true)] Image? next;
    [Authored("plays where a star has been gained", Optional = true)] SkeletonGraphic? gained;

    int blinkTarget = -1;
    float blinkElapsedTime;

    public void Set(int starCount, int maxCount, int litSprite = Lit)
    {
        // With five stars, a starCount of 2 and a maxCount of 4, the first two are lit, the next
        // two unlit and the last is hidden.
        for (var i = 0; i < stars.Length; i++)
        {
            stars[i].Owner.Active = i < maxCount;
            stars[i].SetImageSprite(i < starCount ? litSprite : Unlit);
        }
        Blink(-1);
    }

    /// <param name="index">−1 for none.</param>
    public void Blink(int index)
    {
        blinkTarget = index < stars.Length ? index : -1;
        blinkElapsedTime = 0;
        Enabled = blinkTarget >= 0;
        Place(next);
    }

    /// <summary>The blinking star has been gained.</summary>
    public void LightNext()
    {
        if (blinkTarget < 0) return;
        stars[blinkTarget].SetImageSprite(Lit);
        // Must come before Blink(-1), which clears the target that Place reads.
        Place(gained);
        Blink(-1);
    }

    protected override void OnUpdate()
    {
        if (next == null) return;
        blinkElapsedTime = (blinkElapsedTime + Time.Delta) % BlinkTimespan;
        // Runs from 0 to 2: two seconds of rising, then two of falling. At 3 s it is 1.5, halfway
        // through the fall.
        var half = 2 * blinkElapsedTime / BlinkTimespan;
        next.Color = next.Color with { A = half < 1 ? Easing.InOutSine(0, 1, half) : Easing.InQuint(1, 0, half - 1) };
    }

    void Place(Component? mark)
    {
        mark.SetShown(blinkTarget >= 0);
        if (mark == null || blinkTarget < 0) return;
        mark.Transform.SetParent(stars[blinkTarget].Transform);
        mark.Owner.Rect.AnchoredPosition = Vector2.Zero;
    }
}
