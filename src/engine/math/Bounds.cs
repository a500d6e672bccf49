/*
 * Stores an axis-aligned box as centre and half size. Both Include methods go by way of the
 * corners and let Between turn these back, while Overlaps and Transform work on centre and extents
 * directly.
 */
namespace Vantrel;

/// <summary>An upright box. <see cref="Extents"/> is half its size.</summary>
public record struct Bounds(Vector3 Center, Vector3 Extents)
{
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;
    public readonly Vector3 Size => Extents * 2;

    /// <summary>
    /// A min above max would give negative extents.
    /// </summary>
    public static Bounds Between(Vector3 min, Vector3 max) => new((min + max) / 2, (max - min) / 2);

    /// <summary>
    /// A default box is the point at the origin, so growing one keeps the origin inside.
    /// </summary>
    public readonly Bounds Include(Vector3 point) => Between(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public readonly Bounds Include(Bounds other) => Between(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>Touching faces count.</summary>
    public readonly bool Overlaps(Bounds other)
    {
        // Centres 3 apart with extents 1 and 2 give 3 <= 3: they touch.
        var away = Vector3.Abs(other.Center - Center);
        var reach = Extents + other.Extents;
        return away.X <= reach.X && away.Y <= reach.Y && away.Z <= reach.Z;
    }

    /// <summary>The upright box around this one after a change of space.</summary>
    public readonly Bounds Transform(in Matrix4x4 m) => new(Vector3.Transform(Center, m),
        Vector3.Abs(new Vector3(m.M11, m.M12, m.M13)) * Extents.X
        + Vector3.Abs(new Vector3(m.M21, m.M22, m.M23)) * Extents.Y
        + Vector3.Abs(new Vector3(m.M31, m.M32, m.M33)) * Extents.Z);
}
