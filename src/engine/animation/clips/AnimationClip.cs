namespace Vantrel.Animation;

/// <summary>
/// Values of an object and those below it over time, and calls of its methods. Never changes once it is made.
/// </summary>
public sealed class AnimationClip(string name, float length, bool loops, ClipTrack[] tracks, ClipCall[] calls)
    : EngineObject
{
    public override string Name { get; set; } = name;

    /// <summary>In seconds.</summary>
    public float Length { get; } = length;

    public bool Loops { get; } = loops;

    public ReadOnlySpan<ClipTrack> Tracks => tracks;

    /// <summary>In order of time.</summary>
    public ReadOnlySpan<ClipCall> Calls => calls;
}
