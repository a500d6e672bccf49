namespace Vantrel.Animation;

/// <summary>How a clip player plays one of its clips.</summary>
public sealed class ClipState
{
    readonly ClipTimer timer = new();

    internal ClipState(AnimationClip clip)
    {
        Clip = clip;
        Loops = clip.Loops;
    }

    public AnimationClip Clip { get; }
    public string Name => Clip.Name;
    public float Length => Clip.Length;

    /// <summary>Seconds; may be set before playing.</summary>
    public float Time { get => timer.Time; set => timer.Time = value; }

    /// <summary>0 holds the clip, which still counts as playing.</summary>
    public float Speed { get; set; } = 1;
    public bool Loops { get; set; }
    /// <summary>
    /// Clips of one layer take each other's place; where clips key the same value, the highest layer counts.
    /// </summary>
    public int Layer { get; set; }
    public float Weight { get; set; } = 1;
    public bool IsPlaying { get; internal set; }

    internal void Stop()
    {
        IsPlaying = false;
        Time = 0;
    }

    internal void Move(float seconds, Pose pose)
    {
        timer.Move(seconds * Speed);
        pose.Add(Clip, timer.Shown(Length, Loops), Weight, Layer);
    }

    internal void Call(SceneObject owner)
    {
        var isAtEnd = !Loops && timer.Time >= Length;
        timer.Call(Clip, Loops, owner);
        // Unless a call has played it anew or set its time.
        if (isAtEnd && timer.Time >= Length) Stop();
    }
}
