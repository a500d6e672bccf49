/*
 * Sets one option or adds one handler per call and returns the same tween. The type parameter
 * keeps the caller's type, so a Sequence can still be appended to afterwards. Set delay and loops
 * before adding a tween to a sequence, which measures its length at that moment.
 */
namespace Vantrel.Animation;

/// <summary>The options of a tween as one chain of calls.</summary>
public static class TweenOptions
{
    public static T With<T>(this T tween, Ease ease) where T : Tween
    {
        tween.Ease = ease;
        return tween;
    }

    public static T Delayed<T>(this T tween, float seconds) where T : Tween
    {
        tween.Delay = seconds;
        return tween;
    }

    public static T Unscaled<T>(this T tween) where T : Tween
    {
        // Counts only for a tween without a parent; inside a sequence, the sequence's own clock
        // drives it.
        tween.IsUnscaled = true;
        return tween;
    }

    /// <param name="times">−1 is endless.</param>
    public static T Looped<T>(this T tween, int times = -1, LoopMode mode = LoopMode.Restart) where T : Tween
    {
        tween.Loops = times;
        tween.LoopMode = mode;
        return tween;
    }

    /// <summary>Ends quietly when the owner is destroyed, and is found by it.</summary>
    public static T OwnedBy<T>(this T tween, object owner) where T : Tween
    {
        // Replaces the Target a ValueTween gave itself: Tweens.Kill and Tweens.Complete now find
        // it by the owner, but the values still go to the object it was built with.
        tween.Target = owner;
        return tween;
    }

    public static T OnStart<T>(this T tween, Action call) where T : Tween
    {
        tween.Started += call;
        return tween;
    }

    public static T OnUpdate<T>(this T tween, Action call) where T : Tween
    {
        tween.Updated += call;
        return tween;
    }

    public static T OnComplete<T>(this T tween, Action call) where T : Tween
    {
        // Kill doesn't raise this, and an endless tween raises it only through Complete.
        tween.Completed += call;
        return tween;
    }
}
