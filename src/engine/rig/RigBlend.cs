namespace Vantrel.Rig;

/// <summary>A running passage to another camera. Its duration may be changed on the way.</summary>
public sealed class RigBlend
{
    internal RigPose From;
    internal BlendStyle Style;

    public float Elapsed { get; internal set; }
    public float Duration { get; set; }

    internal bool IsOver => Elapsed >= Duration;
}
