namespace Vantrel.Rendering;

/// <summary>Only what lies inside is drawn. Items that share one area share a draw call.</summary>
public sealed class ClipArea
{
    /// <summary>From the world to the plane of the rectangle.</summary>
    public Matrix4x4 FromWorld = Matrix4x4.Identity;
    public Rect Rect;

    /// <summary>
    /// Its place in a view, from −1 to 1. None where it leans there, or where it matters how deep the drawn things lie.
    /// </summary>
    public Rect? PlaceIn(in Matrix4x4 view)
    {
        static bool IsNothing(float share) => MathF.Abs(share) < 1e-7f;
        if (!Matrix4x4.Invert(FromWorld, out var toWorld)) return null;
        var m = toWorld * view;
        var isUpright = IsNothing(m.M12) && IsNothing(m.M21) && IsNothing(m.M31) && IsNothing(m.M32)
            && IsNothing(m.M14) && IsNothing(m.M24) && IsNothing(m.M34);
        if (!isUpright) return null;
        var one = Place(Rect.Min);
        var other = Place(Rect.Max);
        var low = Vector2.Min(one, other);
        return new Rect(low, Vector2.Max(one, other) - low);

        Vector2 Place(Vector2 corner) => corner * new Vector2(m.M11, m.M22) + new Vector2(m.M41, m.M42);
    }
}
