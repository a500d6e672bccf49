namespace Vantrel.Rendering;

/// <summary>A cylinder with round ends.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored]
    public float Radius { get; set; } = 0.5f;

    [Authored("with both round ends")]
    public float Height { get; set; } = 2;

    [Authored("along x (0), y (1) or z (2)")]
    public int Axis { get; set; } = 1;

    protected override bool Hits(Vector3 origin, Vector3 direction, out float distance)
    {
        var half = MathF.Max(0, Height / 2 - Radius);
        var along = Vector3.Zero;
        along[Axis] = 1;
        // Across the axis the cylinder is a circle, and a circle is a sphere without the axis.
        var hits = EntersSphere(origin - origin * along, direction - direction * along, Radius, out distance)
            && MathF.Abs(origin[Axis] + direction[Axis] * distance) <= half;
        if (hits) return true;
        hits = EntersSphere(origin - along * half, direction, Radius, out distance);
        if (!EntersSphere(origin + along * half, direction, Radius, out var other) || (hits && distance <= other))
            return hits;
        distance = other;
        return true;
    }
}
