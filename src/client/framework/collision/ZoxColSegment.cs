/*
 * Lets a line segment take part in collision tests, running from Position to Position + Direction.
 * Tests against segments and triangles are worked out through SegmentIntersection, while spheres,
 * capsules, boxes and grabs test this segment themselves. What spheres, capsules and grabs answer
 * passes through Inverse, which turns their push round to suit the segment.
 */
namespace Zox.Graphics.Collision;

/// <summary>A segment that runs from the position along the direction, whose length is its own.</summary>
public class ZoxColSegment(Vector3 position, Vector3 direction) : ZoxColObject
{
    public Vector3 Position = position;
    public Vector3 Direction = direction;

    public ZoxColSegment() : this(Vector3.Zero, Vector3.UnitY)
    {
    }

    /// <summary>
    /// TransformNormal leaves the translation out, as Direction is a difference of two points: a
    /// shift by (5, 0, 0) moves Position alone, while a scale of 2 doubles the length.
    /// </summary>
    public ZoxColSegment CreateTransformed(Matrix4x4 matrix)
        => new(Vector3.Transform(Position, matrix), Vector3.TransformNormal(Direction, matrix));

    public ZoxColSegment DuplicateAs() => new(Position, Direction);

    public override ZoxColObject Duplicate() => DuplicateAs();

    public override void Translate(Vector3 translate) => Position += translate;

    public override bool IsValid() => IsNumber(Position) && IsNumber(Direction);

    /// <summary>
    /// Compares the box around the segment, not the line itself, so a slanted segment can answer
    /// true for bounds that it passes by.
    /// </summary>
    public override bool Intersect(Bounds target) => target.Overlaps(Around(Position, Position + Direction));

    /// <summary>
    /// Arguments are evaluated from left to right, so the target has filled info before Inverse
    /// takes it by reference.
    /// </summary>
    public override bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);

    public override bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);

    public override bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => target._Intersect(this, needInfo, order, out info);

    public override bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => SegmentIntersection.Segment(Position, Direction, target.Position, target.Direction, needInfo, out info);

    public override bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => SegmentIntersection.Triangle(Position, Direction, target, needInfo, out info);

    public override bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);
}
