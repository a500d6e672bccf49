/*
 * Probes other shapes with a segment and reports how far the contact lies from a chosen point on
 * it. Spheres, capsules and triangles are tested by the shared intersection code, after which
 * PushFromBasis replaces the push those tests computed. Segments and other grabs are never hit,
 * and a box is asked to run the test itself.
 */
namespace Zox.Graphics.Collision;

/// <summary>
/// A probing segment. On contact its push leads from the basis point, which lies <c>BasisDistance</c> along it, to
/// the contact point.
/// </summary>
public class ZoxColGrab(Vector3 position, Vector3 direction, float basisDistance) : ZoxColObject
{
    public Vector3 Position = position;
    public Vector3 Direction = direction;
    public float BasisDistance = basisDistance;

    public ZoxColGrab() : this(Vector3.Zero, Vector3.UnitY, 1f)
    {
    }

    /// <summary>
    /// BasisDistance isn't scaled with the direction, so under a scaling matrix the basis point
    /// shifts relative to the segment's end.
    /// </summary>
    public ZoxColGrab CreateTransformed(Matrix4x4 matrix)
        => new(Vector3.Transform(Position, matrix), Vector3.TransformNormal(Direction, matrix), BasisDistance);

    public ZoxColGrab DuplicateAs() => new(Position, Direction, BasisDistance);

    public override ZoxColObject Duplicate() => DuplicateAs();

    public override void Translate(Vector3 translate) => Position += translate;

    public override bool IsValid() => IsNumber(Position) && IsNumber(Direction) && !float.IsNaN(BasisDistance);

    public override bool Intersect(Bounds target) => target.Overlaps(Around(Position, Position + Direction));

    /// <summary>
    /// The inner test is the first argument and so fills info before PushFromBasis gets it by
    /// reference; the order of the arguments matters.
    /// </summary>
    public override bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => PushFromBasis(
            SphereIntersection.Segment(target.Position, target.Radius, Position, Direction, needInfo, out info),
            ref info);

    public override bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => PushFromBasis(
            CapsuleIntersection.Capsule(target.Position, target.Direction, target.Radius, Position, Direction, 0f,
                needInfo, out info),
            ref info);

    /// <summary>
    /// ZoxColBBox answers this with NotSupportedException, so a grab must not be paired with a box.
    /// </summary>
    public override bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => target._Intersect(this, needInfo, order, out info);

    public override bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        return false;
    }

    public override bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => PushFromBasis(SegmentIntersection.Triangle(Position, Direction, target, needInfo, out info), ref info);

    public override bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        return false;
    }

    /// <summary>
    /// A miss leaves info untouched. From (0,0,0) along (0,−5,0) with BasisDistance 3, the basis is
    /// (0,−3,0); a contact at (0,−2,0) gives the push (0,1,0). The push relies on info.Position, so
    /// it has meaning only when needInfo was set.
    /// </summary>
    bool PushFromBasis(bool hit, ref ZoxColInfo info)
    {
        if (hit) info.Push = info.Position - (Position + Vector3.Normalize(Direction) * BasisDistance);
        return hit;
    }
}
