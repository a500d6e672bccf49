namespace Zox.Graphics.Collision;

/// <summary>Tests of a segment against other shapes; the push moves the segment.</summary>
static class SegmentIntersection
{
    /// <summary>Only segments that meet exactly touch; parallel ones never do.</summary>
    public static bool Segment(Vector3 start, Vector3 direction, Vector3 targetStart, Vector3 targetDirection,
        bool needInfo, out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        if (Vector3.Cross(direction, targetDirection) == Vector3.Zero) return false;

        ClosestOnLines(start, direction, targetStart, targetDirection, out var along, out var targetAlong,
            out var point, out var targetPoint);
        var length = direction.Length();
        if (along < 0f || point != targetPoint
            || targetAlong < 0f || along > length || targetAlong > targetDirection.Length())
            return false;
        if (needInfo) info = new ZoxColInfo(point, direction * ((along - length) / length));
        return true;
    }

    public static bool Triangle(Vector3 start, Vector3 direction, ZoxColTriangle target, bool needInfo,
        out ZoxColInfo info)
    {
        info = ZoxColInfo.Zero;
        var normal = target.Normal;
        var center = target.Center;
        var startHeight = Vector3.Dot(start - center, normal);
        var endHeight = Vector3.Dot(start + direction - center, normal);
        if (startHeight == 0f && endHeight == 0f
            || startHeight < 0f && endHeight < 0f || startHeight > 0f && endHeight > 0f)
            return false;

        var crossing = PlaneCrossing(start, direction, startHeight, endHeight);
        if (target.OutsideEdge(crossing, normal) >= 0) return false;
        if (needInfo) info = new ZoxColInfo(crossing, normal * MathF.Abs(MathF.Min(startHeight, endHeight)));
        return true;
    }

    /// <summary>Where a segment whose ends lie at these heights on either side of a plane crosses it.</summary>
    public static Vector3 PlaneCrossing(Vector3 start, Vector3 direction, float startHeight, float endHeight)
        => start + direction * (MathF.Abs(startHeight) / (MathF.Abs(startHeight) + MathF.Abs(endHeight)));

    /// <summary>The closest points of two lines that aren't parallel, and how far along each they lie.</summary>
    public static void ClosestOnLines(Vector3 start1, Vector3 direction1, Vector3 start2, Vector3 direction2,
        out float along1, out float along2, out Vector3 point1, out Vector3 point2)
    {
        var unit1 = Vector3.Normalize(direction1);
        var unit2 = Vector3.Normalize(direction2);
        var between = start2 - start1;
        var a = Vector3.Dot(between, unit1);
        var b = Vector3.Dot(between, unit2);
        var cosine = Vector3.Dot(unit1, unit2);
        along1 = (a - b * cosine) / (1f - cosine * cosine);
        along2 = (b - a * cosine) / (cosine * cosine - 1f);
        point1 = start1 + unit1 * along1;
        point2 = start2 + unit2 * along2;
    }
}
