/*
 * Lets a sphere take part in collision tests, tagged Shape.Sphere so that it is also recognised
 * when held as a plain ZoxColObject. Tests against spheres, capsules, segments and triangles are
 * worked out through SphereIntersection from the current fields; boxes and grabs test the sphere
 * themselves. A grab's push is negated by Inverse to become this sphere's.
 */
namespace Zox.Graphics.Collision;

public class ZoxColSphere(Vector3 position, float radius) : ZoxColObject(Shape.Sphere)
{
    public Vector3 Position = position;
    public float Radius = radius;

    public ZoxColSphere() : this(Vector3.Zero, 1f)
    {
    }

    /// <summary>
    /// Only the centre goes through the matrix; the radius is carried over, so a scale moves the
    /// sphere without resizing it.
    /// </summary>
    public ZoxColSphere CreateTransformed(Matrix4x4 matrix) => new(Vector3.Transform(Position, matrix), Radius);

    public ZoxColSphere DuplicateAs() => new(Position, Radius);

    public override ZoxColObject Duplicate() => DuplicateAs();

    public override void Translate(Vector3 translate) => Position += translate;

    public override bool IsValid() => IsNumber(Position) && !float.IsNaN(Radius);

    /// <summary>
    /// Clamping the centre into the bounds gives their nearest point. With centre (3, 0, 0), radius
    /// 2 and bounds from −1 to 1 on each axis, that is (1, 0, 0), and 4 &lt;= 4 is a hit: touching
    /// counts.
    /// </summary>
    public override bool Intersect(Bounds target)
        => Vector3.DistanceSquared(Position, Vector3.Clamp(Position, target.Min, target.Max)) <= Radius * Radius;

    public override bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => SphereIntersection.Sphere(Position, Radius, target.Position, target.Radius, needInfo, out info);

    public override bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => SphereIntersection.Capsule(Position, Radius, target.Position, target.Direction, target.Radius, needInfo,
            out info);

    public override bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => target._Intersect(this, needInfo, order, out info);

    public override bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => SphereIntersection.Segment(Position, Radius, target.Position, target.Direction, needInfo, out info);

    public override bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => SphereIntersection.Triangle(Position, Radius, target, needInfo, order, out info);

    public override bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info)
        => Inverse(target._Intersect(this, needInfo, order, out info), ref info);
}
