namespace Vantrel.Animation;

/// <summary>
/// The time of a playing clip. It goes on past the length; <see cref="Shown"/> is where the clip stands.
/// </summary>
sealed class ClipTimer
{
    float time, from;
    bool isFresh;
    int course;

    public ClipTimer() => Time = 0;

    /// <summary>Writing it skips the calls in between; those at the new time itself still come.</summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            from = MathF.BitDecrement(value);
            isFresh = true;
            course++;
        }
    }

    /// <summary>A time that no frame has shown yet is shown before it moves on.</summary>
    public void Move(float seconds)
    {
        if (isFresh)
        {
            isFresh = false;
            return;
        }
        from = time;
        time += seconds;
    }

    public float Shown(float length, bool loops)
    {
        if (!loops || length <= 0) return Math.Clamp(time, 0, length);
        var inPass = time % length;
        return inPass < 0 ? inPass + length : inPass;
    }

    /// <summary>
    /// Makes the calls between the last frame's time and this one's, in order, until one of them changes the course.
    /// </summary>
    public void Call(AnimationClip clip, bool loops, SceneObject target)
    {
        if (clip.Calls.Length == 0 || time < from) return;
        var length = clip.Length;
        var started = course;
        var firstPass = loops && length > 0 ? MathF.Floor(from / length) : 0;
        var lastPass = loops && length > 0 ? MathF.Floor(time / length) : 0;
        if (firstPass != lastPass)
        {
            Call(clip, from - firstPass * length, length, target, started);
            Call(clip, -1, time - lastPass * length, target, started);
        }
        else Call(clip, from - firstPass * length, time - lastPass * length, target, started);
    }

    void Call(AnimationClip clip, float after, float upTo, SceneObject target, int started)
    {
        foreach (var call in clip.Calls)
        {
            if (call.Time <= after || call.Time > upTo) continue;
            if (course != started || target == null) return;
            if (!Messages.Send(target, call.Method, call.Argument))
                Log.Once($"{target.Path}: clip {clip.Name} finds no method {call.Method}.");
        }
    }
}
