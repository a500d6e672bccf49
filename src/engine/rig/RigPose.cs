namespace Vantrel.Rig;

/// <summary>Where a camera stands and what it shows.</summary>
/// <param name="FieldOfView">Vertical, in degrees.</param>
/// <param name="LookPoint">What it looks at, if anything.</param>
public readonly record struct RigPose(Vector3 Position, Quaternion Rotation, float FieldOfView, Vector3? LookPoint)
{
    /// <summary>Keeps what both look at in its place on the way.</summary>
    public static RigPose Blend(in RigPose from, in RigPose to, float share)
    {
        var position = Vector3.Lerp(from.Position, to.Position, share);
        var fieldOfView = from.FieldOfView + (to.FieldOfView - from.FieldOfView) * share;
        if (from.LookPoint is not { } a || to.LookPoint is not { } b)
            return new RigPose(position, Quaternion.Slerp(from.Rotation, to.Rotation, share), fieldOfView,
                to.LookPoint);
        var point = Vector3.Lerp(a, b, share);
        var aside = Quaternion.Slerp(from.AsideOf(a), to.AsideOf(b), share);
        return new RigPose(position, Look(point - position) * aside, fieldOfView, point);
    }

    /// <summary>How the view is turned away from looking straight at a point.</summary>
    Quaternion AsideOf(Vector3 point) => Quaternion.Inverse(Look(point - Position)) * Rotation;

    static Quaternion Look(Vector3 direction) => Angles.Look(direction, Vector3.UnitY);
}
