using Ovrane.Timeline;

namespace Tessary.Battle.Bullet;

/// <summary>
/// When a homing bullet aims anew, and how far it may turn then. It turns on the ground plane.
/// </summary>
public struct HomingParam
{
    /// <summary>Directions this close count as the same, or as opposite.</summary>
    const float ParallelCosine = 0.998f;

    public bool available;
    /// <summary>Frames since it last aimed.</summary>
    public int interval;
    public readonly bool resetOnHitSelf;
    /// <summary>Homing ends when the bullet of this clip has hit; 0 for none.</summary>
    public readonly int linkBulletID;

    readonly TLBulletClip clip;
    int delay;
    int limitFrame;

    public HomingParam(TLBulletClip clip)
    {
        this.clip = clip;
        available = clip.actionType == BulletActionType.Homing;
        delay = clip.homingDelay;
        limitFrame = clip.homingLimitFrame;
        resetOnHitSelf = clip.resetHomingOnHit && !clip.useHomingLinkOtherBullet;
        linkBulletID = clip.resetHomingOnHit && clip.useHomingLinkOtherBullet ? clip.homingLinkOtherBullet : 0;
    }

    public readonly bool resetOnHitOther => linkBulletID != 0;

    /// <summary>Once a step.</summary>
    /// <returns>True when it is time to aim.</returns>
    public bool AddTime()
    {
        if (!available || delay >= 1 && --delay > 0) return false;
        if (limitFrame >= 1 && --limitFrame == 0) return available = false;
        return ++interval >= (int)clip.homingParam.Y;
    }

    /// <summary>The direction in which it sets out.</summary>
    public readonly Vector3 CalcPrimary(Vector3 aim, DirectionType facing)
    {
        if (!clip.homingDir) return aim;
        var primaryDir = Unit(clip.homingDirection);
        if (facing == DirectionType.Right) primaryDir.X *= -1;
        if (!clip.enableHomingPrimaryDir) return primaryDir;
        var primaryAngle = MathF.Min(FlatAngle(primaryDir, aim), clip.homingPrimaryDir);
        return Unit(TurnedTowards(primaryDir, aim, primaryAngle) with { Y = primaryDir.Y });
    }

    /// <returns>True when the aim has got so far behind that homing gives up.</returns>
    public bool LimitAngle(Vector3 current, ref Vector3 aim)
    {
        var angle = FlatAngle(current, aim);
        if (angle > clip.homingParam.Z) available = false;
        else if (angle > clip.homingParam.X) aim = TurnedTowards(current, aim, clip.homingParam.X) with { Y = aim.Y };
        return !available;
    }

    /// <summary>Zero stays zero.</summary>
    internal static Vector3 Unit(Vector3 vector) =>
        vector.LengthSquared() > 1e-10f ? Vector3.Normalize(vector) : default;

    static Vector3 Flat(Vector3 vector) => Unit(vector with { Y = 0 });

    static float FlatAngle(Vector3 a, Vector3 b) => Vector3.Dot(Flat(a), Flat(b)) switch
    {
        >= ParallelCosine => 0,
        < -ParallelCosine => 180,
        var cosine => MathF.Acos(cosine) * Angles.ToDegrees,
    };

    static Vector3 TurnedTowards(Vector3 from, Vector3 to, float degrees)
    {
        var radians = (Vector3.Cross(from, to).Y < 0 ? -degrees : degrees) * Angles.ToRadians;
        return Vector3.Transform(Flat(from), Quaternion.CreateFromAxisAngle(Vector3.UnitY, radians));
    }
}
