/*
 * Fades a page arrow in and out and bobs it around its designed place. Show starts a fade and
 * OnUpdate carries it on, while Hide takes the arrow away at once. The clock of the bob is static,
 * so the arrows share one phase, and ResetPosition starts it over for them together.
 */
namespace Tessary.UI;

/// <summary>An arrow beside pages that can be turned. All arrows bob in step.</summary>
public sealed class PagenateArrowAnimation : Component
{
    enum AlphaAnimMode { Idle = 0, FadeIn = 1, FadeOut = 2 }

    /// <summary>
    /// In seconds. An arrow that comes stays unseen for the first part, and is there after the second.
    /// </summary>
    const float FadeInTime = 0.8f, FadeOutTime = 0.15f, Unseen = 0.4f, Seen = 0.8f;

    static float moveElapsed;
    static int lastUpdateCount;

    [Authored] Image image;
    [Authored("seconds of a bob")] float moveDuration = 0.7f;
    [Authored] float moveDistance = 16;
    [Authored("bobs up and down")] bool isVertical;

    AlphaAnimMode alphaAnimMode;
    float alphaAnimElapsed;
    Vector2 anchoredPosition;
    bool initialized;

    /// <summary>
    /// An arrow that is fading out counts as hidden already, so Show(true) can turn it around.
    /// </summary>
    bool IsShown => image.Enabled && alphaAnimMode != AlphaAnimMode.FadeOut;

    public static void ResetPosition() => moveElapsed = 0;

    public void Show(bool show)
    {
        if (IsShown == show) return;
        if (!initialized)
        {
            initialized = true;
            // Taken once, before the first Place moves the arrow; a later reading would include
            // the bob and let the arrow drift.
            anchoredPosition = Owner.Rect.AnchoredPosition;
        }
        alphaAnimElapsed = 0;
        alphaAnimMode = show ? AlphaAnimMode.FadeIn : AlphaAnimMode.FadeOut;
        if (!show) return;
        image.Enabled = true;
        SetAlpha(0);
        Place(0);
    }

    public void Hide()
    {
        alphaAnimMode = AlphaAnimMode.Idle;
        image.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (!image.Enabled || !initialized) return;
        alphaAnimElapsed += Time.Delta;
        if (alphaAnimMode == AlphaAnimMode.FadeIn) StepIn(alphaAnimElapsed / FadeInTime);
        else if (alphaAnimMode == AlphaAnimMode.FadeOut) StepOut(alphaAnimElapsed / FadeOutTime);
        // The first arrow updated in a frame advances the shared clock; without this check two
        // arrows would bob at double speed.
        if (lastUpdateCount != Time.Frame)
        {
            lastUpdateCount = Time.Frame;
            moveElapsed += Time.Delta;
        }
        // Swing runs from -1 to 1 in each bob, so the rise is a parabola: 0 at both ends, 1 in the
        // middle.
        var swing = moveElapsed % moveDuration / moveDuration * 2 - 1;
        Place(1 - swing * swing);
    }

    void StepIn(float share)
    {
        if (share >= 1) alphaAnimMode = AlphaAnimMode.Idle;
        if (share < Unseen) return;
        // Unseen and Seen are shares of FadeInTime, 0.32 and 0.64 seconds. A share of 0.6 leaves
        // 0.5, which gives an alpha of 0.75.
        var left = 1 - Math.Min((share - Unseen) / (Seen - Unseen), 1);
        SetAlpha(1 - left * left);
    }

    void StepOut(float share)
    {
        SetAlpha(Math.Max(1 - share, 0));
        if (share >= 1) Hide();
    }

    void SetAlpha(float alpha) => image.Color = image.Color with { A = alpha };

    /// <param name="rise">0 to 1 and back in each bob.</param>
    void Place(float rise)
    {
        // Centered on the designed place: a distance of 16 moves the arrow from -8 to 8.
        var way = (rise - 0.5f) * moveDistance;
        Owner.Rect.AnchoredPosition = anchoredPosition + (isVertical ? new Vector2(0, way) : new Vector2(way, 0));
    }
}
