using System.Numerics;

namespace Vantrel.Rendering;

/// <summary>One mesh to draw in one camera. Items are sorted by layer order, then order, then distance, then as added.</summary>
public struct DrawItem
{
    public Mesh Mesh;
    public int FirstIndex, IndexCount;
    public Matrix4x4 World;
    public Material Material;
    /// <summary>Takes the place of the material's own main texture.</summary>
    public Texture? Texture;
    /// <summary>Values of this one renderer over the material's.</summary>
    public MaterialProperties? Overrides;
    /// <summary>Only what lies inside is drawn; in the units of <see cref="ClipSpace"/>.</summary>
    public Rect? Clip;
    /// <summary>From the world to the plane of the clip rectangle.</summary>
    public Matrix4x4 ClipSpace;
    public int SortingLayer, SortingOrder;
    /// <summary>Along the camera's forward axis; far items first.</summary>
    public float Distance;
}
