namespace Zox.Graphics.Collision;

/// <summary>
/// A shape in world space. Tests answer whether two shapes touch; on request they tell a contact point and the push
/// that moves the tested shape out of its target. Nothing here allocates during a test.
/// </summary>
public abstract partial class ZoxColObject(ZoxColObject.Shape shape = ZoxColObject.Shape.Unknown)
{
    public enum Shape
    {
        Unknown = 0,
        Sphere = 1,
        Capsule = 2,
        BBox = 3,
    }

    /// <summary>Squared lengths below this count as none.</summary>
    public const float VectorThreshold = 1e-7f;

    public readonly Shape shape = shape;

    public abstract ZoxColObject Duplicate();
    public abstract void Translate(Vector3 translate);
    public abstract bool IsValid();
    public abstract bool Intersect(Bounds target);

    public abstract bool _Intersect(ZoxColSphere target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info);
    public abstract bool _Intersect(ZoxColCapsule target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info);
    public abstract bool _Intersect(ZoxColBBox target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info);
    public abstract bool _Intersect(ZoxColSegment target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info);
    public abstract bool _Intersect(ZoxColTriangle target, bool needInfo, ZoxColSpecialOrder order,
        out ZoxColInfo info);
    public abstract bool _Intersect(ZoxColGrab target, bool needInfo, ZoxColSpecialOrder order, out ZoxColInfo info);

    /// <summary>False, with the vector itself as the result, when its squared length is below the threshold.</summary>
    public static bool TryNormalize(Vector2 src, out Vector2 outDest, out float outDot, float threshold)
    {
        outDot = src.LengthSquared();
        var isLongEnough = outDot >= threshold;
        outDest = isLongEnough ? src / MathF.Sqrt(outDot) : src;
        return isLongEnough;
    }

    /// <inheritdoc cref="TryNormalize(Vector2, out Vector2, out float, float)"/>
    public static bool TryNormalize(Vector3 src, out Vector3 outDest, out float outDot, float threshold)
    {
        outDot = src.LengthSquared();
        var isLongEnough = outDot >= threshold;
        outDest = isLongEnough ? src / MathF.Sqrt(outDot) : src;
        return isLongEnough;
    }

    /// <inheritdoc cref="TryNormalize(Vector2, out Vector2, out float, float)"/>
    public static bool TryNormalize(Vector4 src, out Vector4 outDest, out float outDot, float threshold)
    {
        outDot = src.LengthSquared();
        var isLongEnough = outDot >= threshold;
        outDest = isLongEnough ? src / MathF.Sqrt(outDot) : src;
        return isLongEnough;
    }

    /// <summary>Turns the answer of a test that the target ran into this shape's own.</summary>
    private protected static bool Inverse(bool hit, ref ZoxColInfo info)
    {
        info = ZoxColInfo.CreateInverse(info);
        return hit;
    }

    private protected static Bounds Around(Vector3 a, Vector3 b)
        => Bounds.Between(Vector3.Min(a, b), Vector3.Max(a, b));

    private protected static bool IsNumber(Vector3 v) => !float.IsNaN(v.X) && !float.IsNaN(v.Y) && !float.IsNaN(v.Z);
}
