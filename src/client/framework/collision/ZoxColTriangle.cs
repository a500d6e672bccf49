/*
 * Lets a triangle take part in collision tests, as three points whose order decides which way
 * Normal faces. Spheres, capsules, boxes, segments and grabs run the test themselves, and except
 * for the box's their push is negated through Inverse. OutsideEdge tells whether a point in the
 * plane is within the edges, and depends on the same vertex order as Normal.
 */
namespace Zox.Graphics.Collision;

public class ZoxColTriangle(Vector3 vertex1, Vector3 vertex2, Vector3 vertex3) : ZoxColObject
{
    /// <summary>
    /// The reference is fixed but the elements are not: Translate moves them in place.
    /// </summary>
    public readonly Vector3[] Vertices = [vertex1, vertex2, vertex3];

    public ZoxColTriangle() : this(Vector3.UnitY, Vector3.UnitX, -Vector3.UnitX)
    {
    }

    public ZoxColTriangle(ReadOnlySpan<Vector3> vertices) : this(vertices[0], vertices[1], vertices[2])
    {
    }

    /// <summary>
    /// Faces the side from which the vertices run clockwise; the default triangle gives +Z. Three
    /// points on one line have a zero cross product, which normalizes to NaN.
    /// </summary>
    public Vector3 Normal
        => Vector3.Normalize(Vector3.Cross(Vertices[2] - Vertices[0], Vertices[1] - Vertices[2]));

    public Vector3 Center => (Vertices[0] + Vertices[1] + Vertices[2]) / 3f;

    public ZoxColTriangle CreateTransformed(Matrix4x4 matrix)
        => new(Vector3.Transform(Vertices[0], matrix), Vector3.Transform(Vertices[1], matrix),
            Vector3.Transform(Vertices[2], matrix));

    /// <summary>
    /// Goes through the span constructor, which copies the three points, so moving the duplicate
    /// leaves this array alone.
    /// </summary>
    public ZoxColTriangle DuplicateAs() => new(Vertices);

    public override ZoxColObject Duplicate() => DuplicateAs();

    public override void Translate(Vector3 translate)
    {
        for (var i = 0; i < Vertices.Length; i++)
            Vertices[i] += translate;
    }

    /// <summary>
    /// NaN is unequal even to itself, so the comparisons alone would let it through; hence the
    /// separate number checks.
    /// </summary>
    public override bool IsValid()
        => Vertices[0] != Vertices[1] && Vertices[1] != Vertices[2] && Vertices[2] != Vertices[0]
            && IsNumber(Vertices[0]) && IsNumber(Vertices[1]) && IsNumber(Vertices[2]);

    public override bool Intersect(Bounds target)
        => target.Overlaps(Around(Vertices[0], Vertices[1]).Include(Vertices[2]));

    /// <summary>The first edge, by its start, that a point of the triangle's plane lies beyond; −1 inside.</summary>
    internal int OutsideEdge(Vector3 point, Vector3 normal)
    {
        // The normal has to face as Normal does, since only the sign counts, not its length. In
        // the default triangle (1, 1, 0) gives −1 at edge 0 and is outside, while a point on an
        // edge gives 0 and counts as inside. (0, 2, 0) lies beyond edges 0 and 2, and the lower
        // index is returned.
        for (var i = 0; i < 3; i++)
        {
            var start = Vertices[i];
            var end = Vertices[i == 2 ? 0 : i + 1];
            if (Vector3.Dot(normal, Vector3.Cross(start - end, point - start)) < 0f) return i;
        }
        return -1;
    }

    public override bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);

    public override bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);

    public override bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => target._Intersect(this, needInfo, order, out info);

    public override bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);

    public override bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => throw new NotSupportedException("未実装。負荷が高いためゲーム的に有効とは考えられません。という言い訳…ゴメンナサイ");

    public override bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);
}
