namespace Vantrel.Animation;

/// <summary>A clip under the name that callers play it by.</summary>
[AuthoredRecord]
public sealed class AnimatorState
{
    public string Name = "";
    /// <summary>None for a state in which nothing moves.</summary>
    public AnimationClip? Clip;
    public float Speed = 1;
}
