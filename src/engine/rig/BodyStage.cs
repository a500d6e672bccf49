namespace Vantrel.Rig;

/// <summary>Lets the rig camera on its object follow a target at an offset.</summary>
public sealed class BodyStage : Component
{
    Transform? assigned;
    Quaternion axes = Quaternion.Identity;
    Vector3 followed;

    [Authored]
    public BindingMode BindingMode { get; set; }

    [Authored("from the target to the camera")]
    public Vector3 FollowOffset { get; set; } = new(0, 0, -10);

    [Authored("seconds to make up nearly all of the way on each axis; 0 follows at once")]
    public Vector3 Damping { get; set; } = Vector3.One;

    /// <summary>The damping takes hold of the target's movement; a new offset counts at once.</summary>
    internal Vector3 Place(Transform target, float seconds, bool jump)
    {
        if (!ReferenceEquals(target, assigned) || BindingMode == BindingMode.WithTarget)
        {
            assigned = target;
            axes = target.Rotation;
        }
        var ahead = Vector3.Transform(target.Position - followed, Quaternion.Inverse(axes));
        var rest = jump ? Vector3.Zero : new Vector3(Rig.Damping.Rest(seconds, Damping.X),
            Rig.Damping.Rest(seconds, Damping.Y), Rig.Damping.Rest(seconds, Damping.Z));
        followed = target.Position - Vector3.Transform(ahead * rest, axes);
        return followed + Vector3.Transform(FollowOffset, axes);
    }
}

/// <summary>Whose axes the follow offset is measured in.</summary>
public enum BindingMode
{
    /// <summary>The target's as they stood when it was assigned.</summary>
    AsAssigned,
    /// <summary>The target's, turning with it.</summary>
    WithTarget,
}
