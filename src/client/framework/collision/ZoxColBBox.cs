/*
 * Tests the box against spheres, capsules and other boxes; segments, triangles and grabs are
 * refused with an exception. A sphere is compared with the box point nearest its center. A capsule
 * is treated as a ray against the box grown by the radius, and MeetsRoundedBox then corrects the
 * result near edges and corners. Both end in PushOut for the contact, the capsule by way of
 * GetNearestCapsulePoint. Position and Size are read afresh by each test, so changes take effect
 * at once.
 */
namespace Zox.Graphics.Collision;

/// <summary>
/// An axis-aligned box around its position; the size is half its extent. Its own tests tell the push that moves the
/// target out of the box.
/// </summary>
public partial class ZoxColBBox(Vector3 position, Vector3 size) : ZoxColObject(Shape.BBox)
{
    public Vector3 Position = position;
    public Vector3 Size = size;

    public ZoxColBBox() : this(Vector3.Zero, Vector3.One)
    {
    }

    /// <summary>
    /// Only the center goes through the matrix: rotation or scale in it leaves the size as it was,
    /// and the box stays aligned to the axes.
    /// </summary>
    public ZoxColBBox CreateTransformed(Matrix4x4 matrix) => new(Vector3.Transform(Position, matrix), Size);

    public ZoxColBBox DuplicateAs() => new(Position, Size);

    public override ZoxColObject Duplicate() => DuplicateAs();

    public override void Translate(Vector3 translate) => Position += translate;

    public override bool IsValid() => IsNumber(Position) && IsNumber(Size);

    public override bool Intersect(Bounds target) => target.Overlaps(new Bounds(Position, Size));

    public override bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => IntersectSphere(target.Position, target.Radius, needInfo, out info);

    /// <summary>
    /// A capsule without an axis must take the sphere's way, because IntersectCapsule divides by
    /// the axis length.
    /// </summary>
    public override bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => target.Direction == Vector3.Zero
            ? IntersectSphere(target.Position, target.Radius, needInfo, out info)
            : IntersectCapsule(target, needInfo, out info);

    /// <summary>Tells the middle of the overlap, and no push.</summary>
    public override bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        var offset = Position - target.Position;
        var reach = Size + target.Size;
        if (MathF.Abs(offset.X) > reach.X || MathF.Abs(offset.Y) > reach.Y || MathF.Abs(offset.Z) > reach.Z)
            return false;
        if (needInfo)
        {
            var middle = Position;
            for (var i = 0; i < 3; i++)
            {
                // Averages the two sides that face each other. A box at 0 and a target at 3, both
                // of size 2, have side −1 and give (0 + 2 + 3 − 2) / 2 = 1.5. Where the centers
                // agree on an axis, that coordinate stays.
                var side = MathF.Sign(offset[i]);
                if (side != 0)
                    middle[i] = (Position[i] - side * Size[i] + target.Position[i] + side * target.Size[i]) / 2f;
            }
            info.Position = middle;
        }
        return true;
    }

    public override bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => throw new NotSupportedException();

    public override bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => throw new NotSupportedException();

    /// <summary>
    /// ZoxColGrab forwards its own box test here, so this pair throws whichever side is asked.
    /// </summary>
    public override bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => throw new NotSupportedException();

    /// <summary>As for spheres among themselves, the plane y = 0 is a floor.</summary>
    bool IntersectSphere(Vector3 center, float radius, bool needInfo, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        if (Position.Y + Size.Y <= 0f || center.Y + radius <= 0f || SqDistPoint(center) > radius * radius) return false;
        if (needInfo) info = PushOut(center, radius);
        return true;
    }

    /// <summary>The axis is the path of a sphere that meets this box grown by the radius.</summary>
    bool IntersectCapsule(ZoxColCapsule target, bool needInfo, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        var start = target.Position;
        var radius = target.Radius;
        var length = target.Direction.Length();
        var direction = target.Direction / length;
        var grown = Size + new Vector3(radius);

        var axes = IntersectRayBBox(start, direction, Position, grown, out var distance);
        if (axes < 0) return false;
        // Two bits set mean that the axis runs parallel to one coordinate axis; 3, for instance,
        // is square to x and y and runs along z. The contact is then taken nearest the middle of
        // the box rather than at the entry, and the segment test replaces the length check below.
        if (axes is 3 or 5 or 6)
        {
            if (!TestSegmentBBox(start, direction, length, Position, grown)) return false;
            distance = IntersectSegmentBBox(start, direction, length, Position, axes);
        }
        else if (distance > length)
        {
            return false;
        }

        if (!MeetsRoundedBox(target, start + direction * distance, distance / length, out var along)) return false;
        if (needInfo) GetNearestCapsulePoint(target, along, out info);
        return true;
    }

    /// <summary>
    /// The grown box has sharp corners, the reach of the sphere round ones: near an edge or a corner of this box the
    /// edges themselves decide.
    /// </summary>
    bool MeetsRoundedBox(ZoxColCapsule target, Vector3 entry, float entryAlong, out float along)
    {
        // Bit i is set when the entry point lies beyond this box, without the radius, on axis i.
        int below = 0, above = 0;
        for (var i = 0; i < 3; i++)
        {
            if (entry[i] < Position[i] - Size[i]) below |= 1 << i;
            if (entry[i] > Position[i] + Size[i]) above |= 1 << i;
        }

        along = entryAlong;
        switch (below | above)
        {
            case 7:
                along = float.MaxValue;
                for (var axis = 1; axis <= 4; axis <<= 1)
                {
                    // Outside on all three axes the three edges that meet at the corner are tried,
                    // and the earliest contact wins. With above = 5 they run from corner 5 to
                    // corners 4, 7 and 1.
                    if (IsNearEdge(target, Corner(above), Corner(above ^ axis), out var edgeAlong))
                        along = MathF.Min(along, edgeAlong);
                }
                return along < float.MaxValue;
            case 3 or 5 or 6:
                // The two corners differ only in the axis that isn't outside. With below = 1 and
                // above = 2 they are 6 and 2, the edge along z at low x and high y.
                return IsNearEdge(target, Corner(below ^ 7), Corner(above), out along);
            default:
                // Beyond one side at most, the grown box matches the sphere's reach exactly, so
                // the entry stands.
                return true;
        }
    }

    /// <summary>
    /// Sets along even on a miss, so it counts only when the result is true.
    /// </summary>
    static bool IsNearEdge(ZoxColCapsule target, Vector3 edgeStart, Vector3 edgeEnd, out float along)
        => ClosestPtSegmentSegment(target.Position, target.Position + target.Direction, edgeStart, edgeEnd,
            out along, out _, out _, out _) <= target.Radius * target.Radius;
}
