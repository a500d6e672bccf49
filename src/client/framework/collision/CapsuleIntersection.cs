/*
 * Decides whether a capsule, given as start, axis and radius, touches another capsule or a
 * triangle, and how far to push it out. Capsule first sorts out a zero axis and parallel axes,
 * then compares the closest points of the two lines; where such a point lies off its segment, the
 * cap at that end goes to SphereIntersection. Triangle works from the heights of both ends above
 * the triangle's plane.
 */
namespace Zox.Graphics.Collision;

/// <summary>
/// Tests of a capsule against other shapes; the push moves the capsule. Its caps are tested as spheres.
/// </summary>
static class CapsuleIntersection
{
    public static bool Capsule(Vector3 start, Vector3 axis, float radius, Vector3 targetStart, Vector3 targetAxis,
        float targetRadius, bool needInfo, out ZoxColInfo info)
    {
        if (axis == Vector3.Zero)
            return SphereIntersection.Capsule(start, radius, targetStart, targetAxis, targetRadius, needInfo, out info);
        // A target without length also comes here, as its cross product is zero.
        if (Vector3.Cross(axis, targetAxis).LengthSquared() < ZoxColObject.VectorThreshold)
            return Parallel(start, axis, radius, targetStart, targetAxis, targetRadius, needInfo, out info);

        info = ZoxColInfo.Zero;
        SegmentIntersection.ClosestOnLines(start, axis, targetStart, targetAxis, out var along, out var targetAlong,
            out var point, out var targetPoint);
        var between = point - targetPoint;
        var distance = between.Length();
        var reach = radius + targetRadius;
        // Segments are never nearer to each other than their lines, so this rules out a hit before
        // a cap is tested.
        if (reach < distance) return false;

        var length = axis.Length();
        var targetLength = targetAxis.Length();
        if (along >= 0f && along <= length && targetAlong >= 0f && targetAlong <= targetLength)
        {
            if (!needInfo) return true;
            info.Position = (point + targetPoint) / 2f;
            // Radii 1 and 1 at a distance of 1.5 push by 0.5, away from the target. Axes that meet
            // give no direction, and Push stays as it was.
            if (ZoxColObject.TryNormalize(between, out var normal, out _, ZoxColObject.VectorThreshold))
                info.Push = normal * (reach - distance);
            return true;
        }

        if (along < 0f || along > length)
        {
            var cap = along < 0f ? start : start + axis;
            if (SphereIntersection.Capsule(cap, radius, targetStart, targetAxis, targetRadius, needInfo, out info))
                return true;
        }
        if (targetAlong >= 0f && targetAlong <= targetLength) return false;
        var targetCap = targetAlong < 0f ? targetStart : targetStart + targetAxis;
        var hit = SphereIntersection.Capsule(targetCap, targetRadius, start, axis, radius, needInfo, out info);
        // The target's cap was tested as the moving shape, so the result is turned round to apply
        // to this capsule.
        info = ZoxColInfo.CreateInverse(info);
        return hit;
    }

    public static bool Triangle(Vector3 start, Vector3 axis, float radius, ZoxColTriangle target, bool needInfo,
        ZoxColSpecialOrder order, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        var normal = target.Normal;
        var center = target.Center;
        var startHeight = Vector3.Dot(start - center, normal);
        var endHeight = Vector3.Dot(start + axis - center, normal);
        // The middle of the axis is behind the face, which counts as no hit.
        if (startHeight + endHeight < 0f) return false;
        if (startHeight >= 0f && endHeight >= 0f)
        {
            var nearEnd = startHeight < endHeight ? start : start + axis;
            return SphereIntersection.Triangle(nearEnd, radius, target, needInfo, order, out info);
        }

        var crossing = SegmentIntersection.PlaneCrossing(start, axis, startHeight, endHeight);
        if (target.OutsideEdge(crossing, normal) >= 0)
        {
            return order != ZoxColSpecialOrder.WithoutEdge
                && SphereIntersection.Triangle(crossing, radius, target, needInfo, order, out info);
        }
        if (order == ZoxColSpecialOrder.WithoutFace) return false;
        // Lifts the lower end until its cap rests on the plane: heights 3 and −1 with radius 0.5
        // push by 1.5.
        info = new ZoxColInfo(crossing, normal * (MathF.Abs(MathF.Min(startHeight, endHeight)) + radius));
        return true;
    }

    static bool Parallel(Vector3 start, Vector3 axis, float radius, Vector3 targetStart, Vector3 targetAxis,
        float targetRadius, bool needInfo, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        var end = start + axis;
        var targetEnd = targetStart + targetAxis;
        var across = Vector3.Cross(targetStart - start, Vector3.Normalize(axis));
        var distance = across.Length();
        if (radius + targetRadius < distance) return false;

        var startAlong = Vector3.Dot(axis, targetStart - start);
        var endAlong = Vector3.Dot(axis, targetEnd - start);
        // Squared, because the dots above use the axis as it is: along an axis of length 3 they
        // run from 0 to 9.
        var length = axis.LengthSquared();
        // With both target ends past the same end of this axis, only the two facing caps can meet.
        if (startAlong < 0f && endAlong < 0f || startAlong > length && endAlong > length)
        {
            var cap = startAlong < 0f ? start : end;
            var targetCap = Vector3.DistanceSquared(cap, targetStart) < Vector3.DistanceSquared(cap, targetEnd)
                ? targetStart
                : targetEnd;
            return SphereIntersection.Sphere(cap, radius, targetCap, targetRadius, needInfo, out info);
        }
        if (!needInfo) return true;

        if (distance == 0f)
        {
            info.Position = start;
        }
        else if (distance <= MathF.Abs(radius - targetRadius))
        {
            // One lies within the other's width, so the middle of the thinner one is reported,
            // without a push.
            info.Position = radius > targetRadius ? targetStart + targetAxis * 0.5f : start + axis * 0.5f;
        }
        else
        {
            // Points from the target's line to this one, at right angles to both.
            var normal = Vector3.Normalize(Vector3.Cross(across, axis));
            var depth = radius + targetRadius - distance;
            info.Push = normal * depth;
            if (startAlong >= 0f && startAlong <= length) info.Position = targetStart + normal * targetRadius;
            else if (endAlong >= 0f && endAlong <= length) info.Position = targetEnd + normal * targetRadius;
            else info.Position = start - normal * (radius - depth);
        }
        return true;
    }
}
