namespace Vantrel.Rendering;

/// <summary>Only what lies inside is drawn. Items that share one area share a draw call.</summary>
public sealed class ClipArea
{
    /// <summary>From the world to the plane of the rectangle.</summary>
    public Matrix4x4 FromWorld = Matrix4x4.Identity;
    public Rect Rect;
}
