/*
 * Tests a box against boxes and spheres; Around sorts two corners itself, while the constructor
 * needs Min at or below Max on each axis.
 */
using System.Numerics;

namespace Zox.Graphics.Collision;

/// <summary>An axis-aligned box. Touching faces count as an overlap.</summary>
public readonly record struct BoundingBox(Vector3 Min, Vector3 Max)
{
    public static BoundingBox Around(Vector3 a, Vector3 b) => new(Vector3.Min(a, b), Vector3.Max(a, b));

    public bool Overlaps(BoundingBox other)
        => Min.X <= other.Max.X && Min.Y <= other.Max.Y && Min.Z <= other.Max.Z
            && Max.X >= other.Min.X && Max.Y >= other.Min.Y && Max.Z >= other.Min.Z;

    /// <summary>
    /// The clamped center is the box's nearest point; inside the box it is the center itself, at
    /// distance 0.
    /// </summary>
    public bool Overlaps(Vector3 center, float radius)
        => Vector3.DistanceSquared(center, Vector3.Clamp(center, Min, Max)) <= radius * radius;
}
