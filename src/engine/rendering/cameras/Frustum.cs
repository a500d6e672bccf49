/*
 * Tells whether a box may be visible, using planes taken from a combined view and projection
 * matrix.
 */
using System.Runtime.CompilerServices;

namespace Vantrel.Rendering;

/// <summary>Six planes facing inwards: left, right, bottom, top, near, far.</summary>
public readonly struct Frustum
{
    [InlineArray(6)]
    struct Planes { Plane first; }

    readonly Planes planes;

    public Frustum(in Matrix4x4 m)
    {
        // Vectors are rows here, so each clip coordinate is the point's dot product with one
        // column.
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        var z = new Vector4(m.M13, m.M23, m.M33, m.M43);
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        // A point is inside while −w ≤ x ≤ w, which gives w + x ≥ 0 and w − x ≥ 0; y and z
        // likewise.
        ReadOnlySpan<Vector4> rows = [w + x, w - x, w + y, w - y, w + z, w - z];
        for (var i = 0; i < 6; i++) planes[i] = Plane.Normalize(new Plane(rows[i]));
    }

    public Plane this[int side] => planes[side];

    /// <summary>False only for boxes wholly beyond one plane.</summary>
    public bool Sees(in Bounds box)
    {
        foreach (ref readonly var plane in (ReadOnlySpan<Plane>)planes)
            if (Plane.DotCoordinate(plane, box.Center) + Vector3.Dot(Vector3.Abs(plane.Normal), box.Extents) < 0)
                return false;
        return true;
    }
}
