namespace Vantrel.Rig;

/// <summary>Where a camera sees all that it is meant to.</summary>
public static class Framing
{
    /// <summary>
    /// The nearest place, from a given one on, at which the points lie in a part of the picture. The camera keeps its
    /// rotation, and never goes closer.
    /// </summary>
    /// <param name="part">Of the picture, which is 1 wide and high.</param>
    /// <param name="reach">Half the visible width and height at distance 1.</param>
    public static Vector3 Fit(Vector3 position, Quaternion rotation, ReadOnlySpan<Vector3> points, Rect part,
        Vector2 reach)
    {
        // The borders of the part are lines through the camera; as slopes, seen along and across the view.
        var min = (2 * part.Min - Vector2.One) * reach;
        var max = (2 * part.Max - Vector2.One) * reach;
        var back = Quaternion.Inverse(rotation);
        var own = Vector3.Transform(position, back);
        var low = new Vector2(float.MaxValue);
        var high = new Vector2(float.MinValue);
        foreach (var point in points)
        {
            var seen = Vector3.Transform(point, back);
            low = Vector2.Min(low, seen.AsVector2() - min * seen.Z);
            high = Vector2.Max(high, seen.AsVector2() - max * seen.Z);
        }
        var depth = (low - high) / (max - min);
        var z = Math.Min(own.Z, Math.Min(depth.X, depth.Y));
        var place = Vector2.Clamp(own.AsVector2(), high + max * z, low + min * z);
        return Vector3.Transform(new Vector3(place, z), rotation);
    }
}
