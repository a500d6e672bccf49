namespace Vantrel.UI;

/// <summary>One graphic as a batch holds it.</summary>
struct CanvasPiece
{
    public Graphic Graphic;
    public int MeshVersion;
    /// <summary>From the graphic to the space of its run.</summary>
    public Matrix4x4 Place;
    public Rect Bounds;
    public Material Material;
    public Texture? Texture;
    public float Alpha;
    /// <summary>Where its triangles begin in the mesh of the batch.</summary>
    public int FirstIndex;

    /// <summary>In the space of its run.</summary>
    public readonly Rect? Hides => Alpha >= 1 && Graphic is Image { IsSolid: true, Color.A: >= 1 } ? Bounds : null;

    public readonly bool LooksLike(in CanvasPiece other) =>
        ReferenceEquals(Graphic, other.Graphic) && MeshVersion == other.MeshVersion && Place == other.Place;

    /// <summary>One draw call can show both.</summary>
    public readonly bool MixesWith(in CanvasPiece other) =>
        ReferenceEquals(Material, other.Material) && ReferenceEquals(Texture, other.Texture) && Alpha == other.Alpha;
}
