/*
 * Hit tests for spheres, capsules, ground circles and a view cone, which compare a squared
 * distance with a squared reach in IsWithin and so need no square root for it. Each capsule test
 * runs through CalcDistanceSegmentToSegment, where a sphere is a segment whose ends coincide. That
 * method takes the nearest points of the endless lines first and pulls them back onto the segments
 * when they fall outside. The class keeps no state, so calls need no order.
 */
namespace Tessary.Common;

/// <summary>
/// Overlaps and closest points in space. Distances are squared; a parameter t places a point at
/// start + t × (end − start). Shapes that just touch hit.
/// </summary>
public static partial class CollisionUtility
{
    public enum CollisionType
    {
        Sphere = 0,
        Capsule = 1,
    }

    public static bool IsHitSphereToSphere(Vector3 p1, float radius1, Vector3 p2, float radius2)
        => IsWithin(Vector3.DistanceSquared(p1, p2), radius1 + radius2);

    public static bool IsHitCapsuleToCapsule(Vector3 s1, Vector3 e1, float size1, Vector3 s2, Vector3 e2, float size2)
        => IsWithin(CalcDistanceSegmentToSegment(s1, e1, s2, e2, out _, out _, out _, out _), size1 + size2);

    public static bool IsHitCapsuleToSphere(Vector3 s1, Vector3 e1, float size1, Vector3 p, float size2)
        => IsHitCapsuleToCapsule(s1, e1, size1, p, p, size2);

    public static bool IsHitSphereToCapsule(Vector3 p, float radius, Vector3 s2, Vector3 e2, float size)
        => IsHitCapsuleToCapsule(p, p, radius, s2, e2, size);

    /// <summary>On the ground, whatever the heights.</summary>
    public static bool IsHitCircleToCircle(Vector3 offensePos, float offenseSize, Vector3 defensePos, float defenseSize)
        => IsWithin(Calc.Distance(offensePos, defensePos), offenseSize + defenseSize);

    /// <param name="angle">Degrees from the middle of the cone to its side.</param>
    public static bool IsInsideFov(Vector3 basePos, Vector3 baseDir, float length, float angle, Vector3 targetPos)
    {
        var toTarget = targetPos - basePos;
        // A target at the tip of the cone has no direction; AngleBetween gives 0 for it, so it
        // counts as inside.
        return IsWithin(toTarget.LengthSquared(), length) && AngleBetween(baseDir, toTarget) <= angle;
    }

    /// <summary>The distance to an endless line. Without a direction the line is its start.</summary>
    public static float CalcDistancePointToLine(Vector3 position, Vector3 lineStart, Vector3 direction,
        out Vector3 resultPos, out float t)
    {
        var squared = direction.LengthSquared();
        // From start (0,0,0) with direction (4,0,0), the point (1,3,0) gives t = 4 / 16 = 0.25,
        // the result (1,0,0) and the squared distance 9.
        t = squared > 0f ? Vector3.Dot(direction, position - lineStart) / squared : 0f;
        resultPos = lineStart + direction * t;
        return Vector3.DistanceSquared(resultPos, position);
    }

    /// <param name="t">Of the endless line, so that values outside 0 to 1 tell which end was nearest.</param>
    public static float CalcDistancePointToSegment(Vector3 position, Vector3 segStart, Vector3 segEnd,
        out Vector3 resultPos, out float t)
    {
        // An end replaces resultPos when the angle there is 90 degrees or more, while t stays as
        // the line gave it. Between (0,0,0) and (4,0,0) the point (6,0,0) yields t = 1.5,
        // resultPos (4,0,0) and 4.
        var squared = CalcDistancePointToLine(position, segStart, segEnd - segStart, out resultPos, out t);
        if (!IsSharpAngle(position, segStart, segEnd)) resultPos = segStart;
        else if (!IsSharpAngle(position, segEnd, segStart)) resultPos = segEnd;
        else return squared;
        return Vector3.DistanceSquared(resultPos, position);
    }

    /// <summary>Whether the angle at <paramref name="p2"/> is below 90 degrees.</summary>
    public static bool IsSharpAngle(Vector3 p1, Vector3 p2, Vector3 p3) => Vector3.Dot(p1 - p2, p3 - p2) > 0f;

    /// <summary>
    /// The cross product must be exactly zero, so nearly parallel segments don't count; a segment
    /// without length is parallel to everything.
    /// </summary>
    public static bool IsParallel(Vector3 s1, Vector3 e1, Vector3 s2, Vector3 e2)
        => Vector3.Cross(e1 - s1, e2 - s2).LengthSquared() == 0f;

    public static float CalcDistanceLineToLine(Vector3 s1, Vector3 e1, Vector3 s2, Vector3 e2, out Vector3 p1,
        out Vector3 p2, out float t1, out float t2)
    {
        if (IsParallel(s1, e1, s2, e2))
        {
            t1 = 0f;
            p1 = s1;
            return CalcDistancePointToLine(s1, s2, e2 - s2, out p2, out t2);
        }

        var u = e1 - s1;
        var v = e2 - s2;
        var w = s1 - s2;
        var uv = Vector3.Dot(u, v);
        var vv = Vector3.Dot(v, v);
        // The divisor equals the squared length of u × v, so the parallel case has to leave before
        // it. For (0,0,0)–(2,0,0) and (1,−1,3)–(1,1,3), t1 is 8 / 16 = 0.5.
        t1 = (uv * Vector3.Dot(v, w) - vv * Vector3.Dot(u, w)) / (Vector3.Dot(u, u) * vv - uv * uv);
        p1 = s1 + u * t1;
        t2 = Vector3.Dot(v, p1 - s2) / vv;
        p2 = s2 + v * t2;
        return Vector3.DistanceSquared(p1, p2);
    }

    /// <summary>
    /// Each return leaves t1 and t2 within 0 to 1. CalcDistancePointToSegment doesn't promise that,
    /// hence the clamps after its calls.
    /// </summary>
    public static float CalcDistanceSegmentToSegment(Vector3 s1, Vector3 e1, Vector3 s2, Vector3 e2, out Vector3 p1,
        out Vector3 p2, out float t1, out float t2)
    {
        if (s1 == e1)
        {
            p1 = s1;
            t1 = 0f;
            var squared = CalcDistancePointToSegment(s1, s2, e2, out p2, out t2);
            t2 = Clamp01(t2);
            return squared;
        }
        if (s2 == e2)
        {
            p2 = s2;
            t2 = 0f;
            var squared = CalcDistancePointToSegment(s2, s1, e1, out p1, out t1);
            t1 = Clamp01(t1);
            return squared;
        }

        float distance;
        if (IsParallel(s1, e1, s2, e2))
        {
            // Parallel lines are equally far apart everywhere, so if the first start lies beside
            // the second segment, its distance is final.
            t1 = 0f;
            p1 = s1;
            distance = CalcDistancePointToSegment(s1, s2, e2, out p2, out t2);
            if (IsShare(t2)) return distance;
        }
        else
        {
            distance = CalcDistanceLineToLine(s1, e1, s2, e2, out p1, out p2, out t1, out t2);
            if (IsShare(t1) && IsShare(t2)) return distance;
        }

        // The nearest points of the lines lie outside: pull them onto the segments, one after the other.
        t1 = Clamp01(t1);
        p1 = s1 + (e1 - s1) * t1;
        distance = CalcDistancePointToSegment(p1, s2, e2, out p2, out t2);
        if (IsShare(t2)) return distance;

        // The nearest point lay past an end of the second segment, so that end now looks back at
        // the first. Segments (0,0,0)–(1,0,0) and (3,0,0)–(5,0,0) arrive with t2 = −1.5, take p2 =
        // (3,0,0), get t1 = 3, clamp it to 1 and return 4.
        t2 = Clamp01(t2);
        p2 = s2 + (e2 - s2) * t2;
        distance = CalcDistancePointToSegment(p2, s1, e1, out p1, out t1);
        if (IsShare(t1)) return distance;

        t1 = Clamp01(t1);
        p1 = s1 + (e1 - s1) * t1;
        return Vector3.DistanceSquared(p1, p2);
    }

    static bool IsWithin(float squaredDistance, float length) => squaredDistance <= length * length;

    static bool IsShare(float t) => t is >= 0f and <= 1f;

    static float Clamp01(float t) => Math.Clamp(t, 0f, 1f);

    static float AngleBetween(Vector3 a, Vector3 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        // Rounding can lift the cosine slightly past 1, where Acos returns NaN; the clamp prevents
        // that.
        return lengths < 1e-15f ? 0f : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1f, 1f)) * Angles.ToDegrees;
    }
}
