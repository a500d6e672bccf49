namespace Vantrel.Rig;

/// <summary>
/// Circles around its follow target. The vertical axis leads from the lowest orbit (0) over the middle one (0.5) to the
/// highest (1); the horizontal one counts degrees from behind the target.
/// </summary>
public sealed class OrbitCamera : RigCamera
{
    [Authored("from the lowest to the highest")]
    public Orbit[] Orbits { get; set; } =
        [new() { Height = 0.2f, Radius = 2 }, new() { Height = 1.5f, Radius = 4 }, new() { Height = 4, Radius = 2 }];

    [Authored]
    public OrbitAxis Horizontal { get; set; } = new() { Speed = 300, Min = -180, Max = 180, Wraps = true };

    [Authored]
    public OrbitAxis Vertical { get; set; } = new() { Value = 0.5f, Speed = 2, Max = 1 };

    protected override RigPose Film(float seconds, bool jump)
    {
        Horizontal.Step(seconds);
        Vertical.Step(seconds);
        if (Follow == null || Orbits.Length == 0) return base.Film(seconds, jump);
        var place = Vertical.Value * (Orbits.Length - 1);
        var low = Math.Clamp((int)place, 0, Math.Max(Orbits.Length - 2, 0));
        var a = Orbits[low];
        var b = Orbits[Math.Min(low + 1, Orbits.Length - 1)];
        var share = place - low;
        var offset = new Vector3(0, Lerp(a.Height, b.Height, share), -Lerp(a.Radius, b.Radius, share));
        var position = Follow.Position + Vector3.Transform(offset,
            Angles.ToRotation(new Vector3(0, Horizontal.Value, 0)));
        var point = LookAt != null ? LookAt.Position : Follow.Position;
        return new RigPose(position, Angles.Look(point - position, Vector3.UnitY),
            Lerp(a.FieldOfView, b.FieldOfView, share), point);
    }

    static float Lerp(float a, float b, float share) => a + (b - a) * share;
}

/// <summary>A level circle around the target.</summary>
[AuthoredRecord]
public sealed class Orbit
{
    public float Height, Radius, FieldOfView = 40;
}
