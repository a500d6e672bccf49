/*
 * Holds a capsule and sends each test to the code that knows the pair. Capsules, segments and
 * triangles go to CapsuleIntersection with this capsule first, while spheres, boxes and grabs run
 * the test themselves with the roles swapped. Of those swapped results, the sphere's and the
 * grab's pass through Inverse, but the box's does not.
 */
namespace Zox.Graphics.Collision;

/// <summary>
/// Everything within the radius of an axis that runs from the position along the direction, whose length is the
/// axis length. Without an axis the capsule is a sphere.
/// </summary>
public class ZoxColCapsule(Vector3 position, Vector3 direction, float radius) : ZoxColObject(Shape.Capsule)
{
    public Vector3 Position = position;
    public Vector3 Direction = direction;
    public float Radius = radius;

    public ZoxColCapsule() : this(Vector3.Zero, Vector3.UnitY, 1f)
    {
    }

    /// <summary>
    /// TransformNormal leaves translation out, so the axis turns and scales but doesn't shift; the
    /// radius is kept unscaled.
    /// </summary>
    public ZoxColCapsule CreateTransformed(Matrix4x4 matrix)
        => new(Vector3.Transform(Position, matrix), Vector3.TransformNormal(Direction, matrix), Radius);

    public ZoxColCapsule DuplicateAs() => new(Position, Direction, Radius);

    public override ZoxColObject Duplicate() => DuplicateAs();

    public override void Translate(Vector3 translate) => Position += translate;

    public override bool IsValid() => IsNumber(Position) && IsNumber(Direction) && !float.IsNaN(Radius);

    /// <summary>
    /// A coarse test: the box around the axis, widened by the radius on each side, can overlap
    /// where the round ends don't reach.
    /// </summary>
    public override bool Intersect(Bounds target)
    {
        var axis = Around(Position, Position + Direction);
        return target.Overlaps(axis with { Extents = axis.Extents + new Vector3(Radius) });
    }

    public override bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);

    public override bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => CapsuleIntersection.Capsule(Position, Direction, Radius, target.Position, target.Direction, target.Radius,
            needInfo, out info);

    /// <summary>
    /// The box already tells the push that moves its target, here this capsule, so nothing needs
    /// turning round.
    /// </summary>
    public override bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => target._Intersect(this, needInfo, order, out info);

    /// <summary>
    /// A segment is a capsule of radius 0.
    /// </summary>
    public override bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => CapsuleIntersection.Capsule(Position, Direction, Radius, target.Position, target.Direction, 0f, needInfo,
            out info);

    public override bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => CapsuleIntersection.Triangle(Position, Direction, Radius, target, needInfo, order, out info);

    public override bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);
}
