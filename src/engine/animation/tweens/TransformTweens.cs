/*
 * Moves, scales, shakes and punches transforms, each through a ValueTween that enters itself in
 * Tweens and reads its start when it begins. Shake and PunchScale pass a strength where the others
 * pass an end, and their mix multiplies it by 1 - share, so they finish at the start value. They
 * set Ease.Linear because that fading already shapes the movement, and the OutQuad a ValueTween
 * starts with would bend it again. With 10 swings, a share of 0.05 adds sin(π / 2) * 0.95, or 95%
 * of the strength.
 */
namespace Vantrel.Animation;

/// <summary>Tweens of placement. The values are local unless the name says otherwise.</summary>
public static class TransformTweens
{
    public static Tween MoveTo(this Transform target, Vector3 end, float seconds) => new ValueTween<Transform, Vector3>(
        target, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, Mix.Vectors3, end, seconds);

    /// <summary>
    /// Start and end are both world positions, unlike in MoveTo.
    /// </summary>
    public static Tween MoveWorldTo(this Transform target, Vector3 end, float seconds) =>
        new ValueTween<Transform, Vector3>(
            target, static t => t.Position, static (t, v) => t.Position = v, Mix.Vectors3, end, seconds);

    /// <summary>
    /// Y and Z are taken from the current position at each step, so MoveYTo can run at the same
    /// time.
    /// </summary>
    public static Tween MoveXTo(this Transform target, float end, float seconds) => new ValueTween<Transform, float>(
        target, static t => t.LocalPosition.X, static (t, v) => t.LocalPosition = t.LocalPosition with { X = v },
        Mix.Floats, end, seconds);

    public static Tween MoveYTo(this Transform target, float end, float seconds) => new ValueTween<Transform, float>(
        target, static t => t.LocalPosition.Y, static (t, v) => t.LocalPosition = t.LocalPosition with { Y = v },
        Mix.Floats, end, seconds);

    public static Tween ScaleTo(this Transform target, Vector3 end, float seconds) =>
        new ValueTween<Transform, Vector3>(
            target, static t => t.LocalScale, static (t, v) => t.LocalScale = v, Mix.Vectors3, end, seconds);

    /// <summary>
    /// One factor for all axes: an end of 2 leads to (2, 2, 2), even from an uneven scale.
    /// </summary>
    public static Tween ScaleTo(this Transform target, float end, float seconds) =>
        ScaleTo(target, new Vector3(end), seconds);

    /// <summary>Throws the position about by up to the strength, fading out, and puts it back.</summary>
    public static Tween Shake(this Transform target, float seconds, Vector3 strength) =>
        new ValueTween<Transform, Vector3>(
            target, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, Mix.Shake, strength,
            seconds).With(Ease.Linear);

    /// <summary>Swings the scale out by the strength and back, ever less.</summary>
    public static Tween PunchScale(this Transform target, Vector3 strength, float seconds, int swings = 10) =>
        new ValueTween<Transform, Vector3>(target, static t => t.LocalScale, static (t, v) => t.LocalScale = v,
            (start, by, share) => start + by * (MathF.Sin(share * swings * MathF.PI) * (1 - share)), strength,
            seconds).With(Ease.Linear);
}
