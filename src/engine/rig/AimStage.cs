namespace Vantrel.Rig;

/// <summary>
/// Turns the rig camera on its object so that a target keeps a place on the screen. Screen places run from 0 to 1,
/// y from the top.
/// </summary>
public sealed class AimStage : Component
{
    [Authored("from the target to the point that is framed")]
    public Vector3 TrackedOffset { get; set; }

    [Authored("seconds to make up nearly all of the way; 0 turns at once")]
    public float HorizontalDamping { get; set; } = 0.5f;
    [Authored]
    public float VerticalDamping { get; set; } = 0.5f;

    [Authored("where the target is to stand")]
    public float ScreenX { get; set; } = 0.5f;
    [Authored]
    public float ScreenY { get; set; } = 0.5f;

    [Authored("within it the camera stays still")]
    public float DeadZoneWidth { get; set; }
    [Authored]
    public float DeadZoneHeight { get; set; }

    [Authored("the target never leaves it")]
    public float SoftZoneWidth { get; set; } = 0.8f;
    [Authored]
    public float SoftZoneHeight { get; set; } = 0.8f;

    [Authored("moves the soft zone, −0.5 to 0.5 of its size")]
    public float BiasX { get; set; }
    [Authored]
    public float BiasY { get; set; }

    internal Quaternion Turn(Vector3 direction, Quaternion rotation, float fieldOfView, float aspect, float seconds,
        bool jump)
    {
        if (direction.LengthSquared() < 1e-8f) return rotation;
        // Half the visible height and width at distance 1.
        var height = MathF.Tan(fieldOfView * Angles.ToRadians / 2);
        var reach = new Vector2(height * aspect, height);
        var goal = new Vector2(ScreenX, ScreenY);
        var seen = Vector3.Transform(direction, Quaternion.Inverse(rotation));
        if (!jump && seen.Z > 0)
        {
            var screen = new Vector2(0.5f) + new Vector2(seen.X, -seen.Y) / (seen.Z * reach) / 2;
            goal = new Vector2(
                Settle(screen.X, ScreenX, DeadZoneWidth, SoftZoneWidth, BiasX,
                    Damping.Rest(seconds, HorizontalDamping)),
                Settle(screen.Y, ScreenY, DeadZoneHeight, SoftZoneHeight, BiasY,
                    Damping.Rest(seconds, VerticalDamping)));
        }
        return Frame(Vector3.Normalize(direction), (goal - new Vector2(0.5f)) * 2 * reach * new Vector2(1, -1));
    }

    /// <summary>Where on one axis the target stands next.</summary>
    static float Settle(float place, float goal, float dead, float soft, float bias, float rest)
    {
        var inner = Math.Clamp(place, goal - dead / 2, goal + dead / 2);
        var next = inner + (place - inner) * rest;
        // Never narrower than the dead zone, or the two would fight.
        var half = Math.Max(soft, dead) / 2;
        var middle = goal + bias * half * 2;
        return Math.Clamp(next, middle - half, middle + half);
    }

    /// <summary>The upright rotation that shows a direction at a place, which is measured at distance 1.</summary>
    static Quaternion Frame(Vector3 direction, Vector2 place)
    {
        var seen = Vector3.Normalize(new Vector3(place, 1));
        var lift = MathF.Sqrt(seen.Y * seen.Y + seen.Z * seen.Z);
        var pitch = MathF.Acos(Math.Clamp(direction.Y / lift, -1, 1)) - MathF.Atan2(seen.Z, seen.Y);
        var ahead = seen.Y * MathF.Sin(pitch) + seen.Z * MathF.Cos(pitch);
        var yaw = MathF.Atan2(direction.X, direction.Z) - MathF.Atan2(seen.X, ahead);
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }
}
