namespace Vantrel.Animation;

/// <summary>All running tweens and delayed calls.</summary>
public static class Tweens
{
    static readonly StepList running = new();

    /// <summary>
    /// Calls after real seconds, or game seconds when scaled. Completing the result calls at once; killing it cancels.
    /// </summary>
    public static Tween After(float seconds, Action call, bool scaled = false)
    {
        var wait = new Interval(seconds) { IsUnscaled = !scaled };
        wait.Completed += call;
        Add(wait);
        return wait;
    }

    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        To(get, set, Mix.Floats, end, seconds);

    /// <summary>In whole steps.</summary>
    public static Tween To(Func<int> get, Action<int> set, int end, float seconds) =>
        To(get, set, Mix.Ints, end, seconds);

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        To(get, set, Mix.Vectors2, end, seconds);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        To(get, set, Mix.Vectors3, end, seconds);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        To(get, set, Mix.Colors, end, seconds);

    static Tween To<T>(Func<T> get, Action<T> set, Func<T, T, float, T> mix, T end, float seconds) =>
        new ValueTween<Accessor<T>, T>(new Accessor<T>(get, set), static a => a.Value, static (a, v) => a.Value = v,
            mix, end, seconds);

    /// <summary>Completes whatever runs on the target.</summary>
    public static void Complete(object target) => ForEach(target, static tween => tween.Complete());

    /// <summary>Stops whatever runs on the target, without callbacks.</summary>
    public static void Kill(object target) => ForEach(target, static tween => tween.Kill());

    /// <summary>Drops everything, without callbacks.</summary>
    public static void Clear()
    {
        for (var i = 0; i < running.Count; i++) ((Tween)running[i]).Kill();
    }

    internal static void Add(Tween tween) => running.Add(tween);

    internal static void Step() => running.Run();

    static void ForEach(object target, Action<Tween> action)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = (Tween)running[i];
            if (tween.Parent is null && !tween.IsOver && ReferenceEquals(tween.Target, target)) action(tween);
        }
    }

    internal static void Reset()
    {
        Clear();
        running.Clear();
    }
}

/// <summary>A value that is read and written through calls.</summary>
sealed class Accessor<T>(Func<T> get, Action<T> set)
{
    public T Value { get => get(); set => set(value); }
}
