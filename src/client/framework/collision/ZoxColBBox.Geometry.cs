namespace Zox.Graphics.Collision;

public partial class ZoxColBBox
{
    /// <summary>Bits 0, 1 and 2 choose the upper side along x, y and z.</summary>
    public Vector3 Corner(int n)
        => Position + new Vector3(
            (n & 1) != 0 ? Size.X : -Size.X,
            (n & 2) != 0 ? Size.Y : -Size.Y,
            (n & 4) != 0 ? Size.Z : -Size.Z);

    public Vector3 ClosestPtPoint(Vector3 p) => Vector3.Min(Vector3.Max(p, Position - Size), Position + Size);

    public float SqDistPoint(Vector3 p) => Vector3.DistanceSquared(p, ClosestPtPoint(p));

    /// <summary>
    /// −1 when the ray misses the box; else the mask of the axes that the ray stands square to, and the distance at
    /// which it enters.
    /// </summary>
    public static int IntersectRayBBox(Vector3 p, Vector3 d, Vector3 bbc, Vector3 bbs, out float tmin)
    {
        tmin = 0f;
        var tmax = float.MaxValue;
        var mask = 0;
        for (var i = 0; i < 3; i++)
        {
            var low = bbc[i] - bbs[i];
            var high = bbc[i] + bbs[i];
            if (MathF.Abs(d[i]) < float.Epsilon)
            {
                if (p[i] < low || p[i] > high) return -1;
                mask |= 1 << i;
                continue;
            }
            var t1 = (low - p[i]) / d[i];
            var t2 = (high - p[i]) / d[i];
            tmin = MathF.Max(tmin, MathF.Min(t1, t2));
            tmax = MathF.Min(tmax, MathF.Max(t1, t2));
            if (tmin > tmax) return -1;
        }
        return mask;
    }

    public static bool TestSegmentBBox(Vector3 p, Vector3 d, float len, Vector3 bbc, Vector3 bbs)
    {
        var half = d * (len / 2f);
        var middle = p + half - bbc;
        var reach = Vector3.Abs(half);
        if (MathF.Abs(middle.X) > bbs.X + reach.X
            || MathF.Abs(middle.Y) > bbs.Y + reach.Y
            || MathF.Abs(middle.Z) > bbs.Z + reach.Z)
            return false;

        reach += new Vector3(float.Epsilon);
        var cross = Vector3.Abs(Vector3.Cross(middle, half));
        return cross.X <= bbs.Y * reach.Z + bbs.Z * reach.Y
            && cross.Y <= bbs.X * reach.Z + bbs.Z * reach.X
            && cross.Z <= bbs.X * reach.Y + bbs.Y * reach.X;
    }

    /// <summary>The distance along a segment parallel to one axis to its point nearest the middle of the box.</summary>
    public static float IntersectSegmentBBox(Vector3 p, Vector3 d, float len, Vector3 bbc, int axes)
    {
        int axis;
        switch (axes)
        {
            case 3: axis = 2; break;
            case 5: axis = 1; break;
            case 6: axis = 0; break;
            default: return 0f;
        }
        return Math.Clamp((bbc[axis] - p[axis]) / d[axis], 0f, len);
    }

    /// <summary>The squared distance of two segments, their closest points and where those lie, 0 to 1.</summary>
    public static float ClosestPtSegmentSegment(Vector3 p1, Vector3 q1, Vector3 p2, Vector3 q2, out float s,
        out float t, out Vector3 c1, out Vector3 c2)
    {
        var d1 = q1 - p1;
        var d2 = q2 - p2;
        var between = p1 - p2;
        var a = Vector3.Dot(d1, d1);
        var e = Vector3.Dot(d2, d2);
        var f = Vector3.Dot(d2, between);
        if (a <= float.Epsilon)
        {
            s = 0f;
            t = e <= float.Epsilon ? 0f : Clamp01(f / e);
        }
        else
        {
            var c = Vector3.Dot(d1, between);
            if (e <= float.Epsilon)
            {
                t = 0f;
                s = Clamp01(-c / a);
            }
            else
            {
                var b = Vector3.Dot(d1, d2);
                var denominator = a * e - b * b;
                s = denominator != 0f ? Clamp01((b * f - c * e) / denominator) : 0f;
                t = (b * s + f) / e;
                if (t < 0f)
                {
                    t = 0f;
                    s = Clamp01(-c / a);
                }
                else if (t > 1f)
                {
                    t = 1f;
                    s = Clamp01((b - c) / a);
                }
            }
        }
        c1 = p1 + d1 * s;
        c2 = p2 + d2 * t;
        return Vector3.DistanceSquared(c1, c2);
    }

    /// <summary>The contact with the ball around the axis point at <paramref name="t"/>, 0 to 1.</summary>
    public void GetNearestCapsulePoint(ZoxColCapsule target, float t, out ZoxColInfo info)
        => info = PushOut(target.Position + target.Direction * t, target.Radius);

    /// <summary>The push that moves a ball out of this box; none when its center lies inside.</summary>
    ZoxColInfo PushOut(Vector3 center, float radius)
    {
        var nearest = ClosestPtPoint(center);
        var offset = center - nearest;
        var distance = offset.Length();
        return new ZoxColInfo(nearest, distance > 0f ? offset * ((radius - distance) / distance) : Vector3.Zero);
    }

    static float Clamp01(float value) => Math.Clamp(value, 0f, 1f);
}
