/*
 * Moves and resizes rectangles through ValueTweens, which enter themselves in Tweens and read
 * their start when they begin. The methods for one axis change only that part of the position,
 * while MoveAnchoredTo writes both and so competes with them on the same rectangle.
 */
namespace Vantrel.Animation;

/// <summary>Tweens of rectangles; positions are anchored ones.</summary>
public static class RectTweens
{
    public static Tween MoveAnchoredTo(this UIRect target, Vector2 end, float seconds) =>
        new ValueTween<UIRect, Vector2>(
            target, static r => r.AnchoredPosition, static (r, v) => r.AnchoredPosition = v, Mix.Vectors2, end,
            seconds);

    /// <summary>
    /// Reads the position anew at each step and swaps only X, so a MoveAnchoredYTo can run beside
    /// it.
    /// </summary>
    public static Tween MoveAnchoredXTo(this UIRect target, float end, float seconds) => new ValueTween<UIRect, float>(
        target, static r => r.AnchoredPosition.X,
        static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { X = v }, Mix.Floats, end, seconds);

    public static Tween MoveAnchoredYTo(this UIRect target, float end, float seconds) => new ValueTween<UIRect, float>(
        target, static r => r.AnchoredPosition.Y,
        static (r, v) => r.AnchoredPosition = r.AnchoredPosition with { Y = v }, Mix.Floats, end, seconds);

    /// <summary>Leads the size delta.</summary>
    public static Tween ResizeTo(this UIRect target, Vector2 end, float seconds) => new ValueTween<UIRect, Vector2>(
        target, static r => r.SizeDelta, static (r, v) => r.SizeDelta = v, Mix.Vectors2, end, seconds);
}
