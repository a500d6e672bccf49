namespace Vantrel.Rendering;

/// <summary>
/// One mesh to draw in one camera. Items are sorted by layer order, then order, then distance, then as added.
/// </summary>
public struct DrawItem
{
    public Mesh Mesh;
    public int FirstIndex;
    /// <summary>0 for all from the first one on.</summary>
    public int IndexCount;
    public Matrix4x4 World;
    public Material Material;
    /// <summary>Takes the place of the material's own main texture.</summary>
    public Texture? Texture;
    /// <summary>Multiplies the vertex colours; the mesh stays as it is.</summary>
    public Color32 Tint = Color32.White;
    /// <summary>Values of this one renderer over the material's.</summary>
    public MaterialProperties? Overrides;
    public ClipArea? Clip;
    /// <summary>The part of the mesh's plane that nothing shows through.</summary>
    public Rect? Hides;
    /// <summary>A <see cref="SortingLayers"/> id.</summary>
    public int SortingLayer;
    public int SortingOrder;
    /// <summary>Along the camera's forward axis; far items first.</summary>
    public float Distance;

    public DrawItem() { }
}
