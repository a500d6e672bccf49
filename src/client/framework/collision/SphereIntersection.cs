/*
 * Decides whether a sphere touches another sphere, a capsule, a segment or a triangle, and on
 * request tells the contact point and the push. Each test clears the info first and fills it only
 * on a hit with needInfo set, so callers that need just the answer skip that work. Capsule and
 * Segment measure from the nearest axis point that OffsetFromSegment finds, and Triangle hands
 * contacts beyond its face to Segment. Sphere and Capsule ask IsDeepInside before they work out a
 * push.
 */
namespace Zox.Graphics.Collision;

/// <summary>
/// Tests of a sphere against other shapes; the push moves the sphere. Against spheres and capsules the plane y = 0 is
/// a floor: a shape that lies wholly at or below it touches nothing.
/// </summary>
static class SphereIntersection
{
    /// <summary>How far inside the larger shape the smaller one must lie for a contact without a push.</summary>
    const float DeepMargin = 2f;

    public static bool Sphere(Vector3 center, float radius, Vector3 targetCenter, float targetRadius, bool needInfo,
        out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        if (center.Y + radius <= 0f || targetCenter.Y + targetRadius <= 0f) return false;

        var offset = center - targetCenter;
        var squared = offset.LengthSquared();
        var reach = radius + targetRadius;
        if (reach * reach < squared) return false;
        if (!needInfo) return true;

        if (IsDeepInside(squared, radius, targetRadius, out var targetIsInner))
        {
            info.Position = targetIsInner ? targetCenter : center;
            return true;
        }
        // Coinciding centers give no direction, and dividing by their distance of zero would yield
        // NaN.
        if (squared > 0f)
        {
            var distance = MathF.Sqrt(squared);
            var normal = offset / distance;
            var depth = reach - distance;
            // The contact lies on the target's surface. With radii 2 and 3 and centers 4 apart,
            // the depth is 1, the contact lies 1 from this center and so 3 from the target's, and
            // the push is 1 long.
            info = new ZoxColInfo(center - normal * (radius - depth), normal * depth);
        }
        else
        {
            var push = new Vector3(targetRadius - radius);
            info = new ZoxColInfo(center + push, push);
        }
        return true;
    }

    public static bool Capsule(Vector3 center, float radius, Vector3 start, Vector3 axis, float targetRadius,
        bool needInfo, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        if (center.Y + radius <= 0f || start.Y + targetRadius <= 0f && start.Y + axis.Y + targetRadius <= 0f)
            return false;

        var offset = OffsetFromSegment(center, start, axis);
        var squared = offset.LengthSquared();
        var reach = radius + targetRadius;
        if (reach * reach < squared) return false;
        if (!needInfo) return true;

        if (IsDeepInside(squared, radius, targetRadius, out var targetIsInner))
        {
            info.Position = targetIsInner ? start : center;
            return true;
        }
        info.Position = center;
        if (squared > 0f)
        {
            var distance = MathF.Sqrt(squared);
            var normal = offset / distance;
            var depth = reach - distance;
            // Here the contact is the middle of the overlap: with radii 2 and 3 at distance 4 it
            // lies 1.5 from the center, 2.5 from the axis.
            info = new ZoxColInfo(center - normal * (radius - depth / 2f), normal * depth);
        }
        return true;
    }

    public static bool Segment(Vector3 center, float radius, Vector3 start, Vector3 direction, bool needInfo,
        out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        if (direction == Vector3.Zero) return false;

        var offset = OffsetFromSegment(center, start, direction);
        var distance = offset.Length();
        if (radius < distance) return false;
        if (needInfo)
        {
            info.Position = center - offset;
            // The push has the length radius − distance; a center exactly on the segment offers no
            // direction and gets none.
            if (distance > 0f) info.Push = offset * ((radius - distance) / distance);
        }
        return true;
    }

    /// <summary>A center behind the triangle by more than a hundredth of the radius never touches.</summary>
    public static bool Triangle(Vector3 center, float radius, ZoxColTriangle target, bool needInfo,
        ZoxColSpecialOrder order, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        var normal = target.Normal;
        var height = Vector3.Dot(center - target.Center, normal);
        if (height < -radius / 100f || MathF.Abs(height) > radius) return false;

        var foot = center - normal * height;
        // A negative result means that the foot lies over the face; otherwise it is the index of
        // the vertex where the edge starts, and the remainder leads edge 2 from vertex 2 back to
        // vertex 0.
        var edge = target.OutsideEdge(foot, normal);
        if (edge >= 0)
        {
            if (order == ZoxColSpecialOrder.WithoutEdge) return false;
            var start = target.Vertices[edge];
            return Segment(center, radius, start, target.Vertices[(edge + 1) % 3] - start, needInfo, out info);
        }
        if (order == ZoxColSpecialOrder.WithoutFace) return false;
        // At height 0.25 a sphere of radius 1 is pushed 0.75 along the normal, until it just
        // touches the plane.
        if (needInfo) info = new ZoxColInfo(foot, normal * (radius - height));
        return true;
    }

    /// <summary>The vector from the nearest point of a segment to a point.</summary>
    static Vector3 OffsetFromSegment(Vector3 point, Vector3 start, Vector3 direction)
    {
        var offset = point - start;
        // Comparing the unscaled projection with 0 and the squared length settles both ends
        // without a division, and a zero direction leaves at the first check. Direction (4,0,0)
        // and offset (1,3,0) give 4 of 16, hence (0,3,0).
        var along = Vector3.Dot(direction, offset);
        if (along <= 0f) return offset;
        var squared = direction.LengthSquared();
        return along >= squared ? offset - direction : offset - direction * (along / squared);
    }

    /// <summary>
    /// With radii 10 and 3, a distance of 4 is deep, as 4 + 3 + 2 &lt; 10, but 5 is not. The out
    /// value only tells which case was tried, so read it after a true result.
    /// </summary>
    static bool IsDeepInside(float squaredDistance, float radius, float targetRadius, out bool targetIsInner)
    {
        targetIsInner = squaredDistance < radius * radius;
        var distance = MathF.Sqrt(squaredDistance);
        return targetIsInner
            ? distance + targetRadius + DeepMargin < radius
            : squaredDistance < targetRadius * targetRadius && distance + radius + DeepMargin < targetRadius;
    }
}
