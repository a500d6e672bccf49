namespace Vantrel.Animation;

/// <summary>A clip in a slot of a mixer.</summary>
public sealed class ClipNode
{
    readonly ClipMixer mixer;
    readonly ClipTimer timer = new();

    internal ClipNode(ClipMixer mixer, AnimationClip clip)
    {
        this.mixer = mixer;
        Clip = clip;
    }

    public AnimationClip Clip { get; }
    public float Length => Clip.Length;

    /// <summary>Goes on past the length.</summary>
    public float Time
    {
        get => timer.Time;
        set
        {
            timer.Time = value;
            mixer.Wake();
        }
    }

    /// <summary>Its part in values that several slots key.</summary>
    public float Weight { get; set; } = 1;

    internal bool IsAtRest => !Clip.Loops && Time >= Length;

    internal void Move(float seconds, Pose pose)
    {
        timer.Move(seconds);
        pose.Add(Clip, timer.Shown(Length, Clip.Loops), Weight);
    }

    internal void Call(SceneObject owner) => timer.Call(Clip, Clip.Loops, owner);
}
